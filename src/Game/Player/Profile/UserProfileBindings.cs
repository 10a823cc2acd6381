using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Loader.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.UserAvatars;

public static class UserProfileBindings
{
    /// <summary>Needs the levels, the quests and the purchases, which avatars are earned with.</summary>
    public static Container BindUserProfile(this Container container, IAssetReference<UserProfileResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.BindAll<UserProfileModule>().Later();
        container.Bind<AvatarHintText>();
        container.Bind<AvatarsVisualConditionsChecker>();
        container.BindAll<AvatarsUnlocker>().NonLazy();
        container.DeclareSignal<AvatarProgressSignal>();
        container.BindSignal<AvatarProgressSignal, AvatarsUnlocker>((unlocker, _) => unlocker.UnlockEarnedAvatars());
        container.BindProfileEvents();
        return container;
    }
}
