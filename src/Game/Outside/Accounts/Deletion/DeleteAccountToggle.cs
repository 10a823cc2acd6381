using Orvat.DeveVudodad.Nakama;

namespace Orvat.HollinOfUsko.DeleteAccount.Impl;

/// <summary>An account that lies on this computer alone needs nobody to delete it.</summary>
public sealed class DeleteAccountToggle : Component
{
    [Inject] private INakamaRemoteConfig _remoteConfig = null!;

    protected override void OnWake() => SceneObject.SetActive(_remoteConfig.IsServerShared(), "there is no account elsewhere");
}
