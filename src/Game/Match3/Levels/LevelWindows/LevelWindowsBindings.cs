using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.LevelWindows;

public static class LevelWindowsBindings
{
    public static Container BindLevelWindows(this Container container)
    {
        container.Bind<LevelMusicHandover>();
        container.BindLevelWindowEvents();
        return container;
    }
}
