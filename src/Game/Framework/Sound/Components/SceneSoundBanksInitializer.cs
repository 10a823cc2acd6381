using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Has the sounds read ahead in scenes that are started by themselves.</summary>
public sealed class SceneSoundBanksInitializer : FrameworkBehaviour<ISound>
{
    [Inject] private ISound _sound = null!;

    protected override void OnStart() => _sound.InitializeBanksAsync().Forget();
}
