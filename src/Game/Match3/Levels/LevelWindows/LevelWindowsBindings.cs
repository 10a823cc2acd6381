using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Orvat.HollinOfUsko.LevelWindows;

public static class LevelWindowsBindings
{
    public static Container BindLevelWindows(this Container container)
    {
        container.Bind<LevelMusicHandover>();
        return container;
    }
}
