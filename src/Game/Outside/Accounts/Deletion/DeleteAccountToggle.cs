using Orvat.DeveVudodad.Nakama;
using Orvat.HollinOfUsko.Zendesk;

namespace Orvat.HollinOfUsko.DeleteAccount.Impl;

/// <summary>An account that lies on this computer alone needs nobody to delete it, and nobody could without a desk that reads letters.</summary>
public sealed class DeleteAccountToggle : Component
{
    [Inject] private INakamaRemoteConfig _remoteConfig = null!;
    [Inject] private IHelpDesk _desk = null!;

    protected override void OnWake() => SceneObject.SetActive(_remoteConfig.IsServerShared() && _desk.Host is not null, "there is no account elsewhere");
}
