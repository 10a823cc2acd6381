using Orvat.DeveVudodad.Nakama;

namespace Orvat.HollinOfUsko.RemoteConfigs;

public sealed partial class NakamaRemoteConfig : INakamaRemoteConfig
{
    public bool IsGoogleAuthEnabled => false;

    public bool IsGoogleNativeAuthEnabled => false;

    public bool IsFacebookAuthEnabled => false;

    public bool IsAppleIdAuthEnabled => false;

    /// <summary>Its code ties several computers to one account, which makes sense on a server that they share.</summary>
    public bool IsCustomAuthEnabled => this.IsServerShared();

    public string GoogleNativeWebClientId => SocialAuthConfig?.GoogleNativeWebClientId ?? "";
}
