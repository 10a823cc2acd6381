namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Is only there where several computers share a server.</summary>
public sealed class SocialAuthFeatureToggle : Component
{
    [Inject] private SaveSync.Impl.ISaveSyncConfig _saveSyncConfig = null!;
    [Inject] private List<INakamaSocialAuthProvider> _providers = [];

    protected override void OnWake() => SceneObject.SetActive(
        _saveSyncConfig.IsSocialAuthEnabled && _providers.Exists(provider => provider.IsSupported), "no other computer could go on with the game");
}
