using Orvat.Framework.Sound.Impl;

namespace Orvat.DeveVudodad.Sound;

public static class SoundBindings
{
    /// <summary>The sound settings are bound by whoever stores them.</summary>
    public static void BindSound(this Container container, SoundResourcesProvider? resources)
    {
        container.BindAll<SoundModule>();
        container.Bind<SoundResourcesProvider>().ToInstance(resources);
    }
}
