using Orvat.DeveVudodad.Nakama.Impl;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.DeleteAccount;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>Several computers, one player. Needs the server.</summary>
public sealed class AccountsInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.BindAccountEvents();
        Container.BindDeletionEvents();
        Container.Bind<INativeGoogleAuth>().To<FakeNativeGoogleAuth>();
        Container.Bind<IAppleAuthService>().To<FakeAppleAuthService>();
        Container.BindFacebook();
        Container.Bind<ISocialAuthProviderState>().To<SocialAuthProviderState>();
        Container.Bind<PlayerCode>();
        Container.Bind<SocialAuthServices>();
        Container.Bind<INakamaSocialAuthProvider>().To<NakamaGoogleNativeSocialAuthProvider>();
        Container.Bind<INakamaSocialAuthProvider>().To<NakamaAppleIdSocialAuthProvider>();
        Container.Bind<INakamaSocialAuthProvider>().To<NakamaFacebookSocialAuthProvider>();
        Container.Bind<INakamaSocialAuthProvider>().To<NakamaCustomSocialAuthProvider>();
        Container.Bind<INakamaSocialAuth>().To<NakamaSocialAuth>();
    }
}
