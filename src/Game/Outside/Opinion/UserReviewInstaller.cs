using Orvat.DeveVudodad.StoreReview.Impl;
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.UserReview.Impl;

public sealed class UserReviewInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<UserReviewResourcesProvider> _resources = new();

    public override void InstallBindings()
    {
        Container.BindAsset(_resources);
        Container.Bind<IUserReviewConfig>().ToMethod(services => services.Resolve<Config>().UserReviewConfig ?? new UserReviewConfig());
        Container.Bind<IStoreReview>().To<StoreReview>();
        Container.BindAll<UserReviewModule>().Later();
        Container.BindEvent<OnDlgRateUsSignal>(signal => new DlgRateUs(signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Exit, signal.Type));
        Container.BindCheatsPart<UserReviewCheats>();
    }
}
