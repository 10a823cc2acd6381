using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

public static class PreloadedViewsBindings
{
    /// <summary>Binds the views that are made ahead of time, which need quests and scenes beside them.</summary>
    public static void BindPreloadedViews(this Container container, PreloadedViewsConfig config)
    {
        container.Bind<PreloadedViewsConfig>().ToInstance(config);
        container.BindAll<PreloadedViewsLogic>();
        container.BindAll<PreloadedViewsHelper>();
    }
}
