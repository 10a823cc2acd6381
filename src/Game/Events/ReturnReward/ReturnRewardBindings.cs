using Orvat.DeveVudodad.ReturnReward.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.Framework.Saves;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.ReturnReward;

public static class ReturnRewardBindings
{
    public static Container BindReturnReward(this Container container, IAssetReference<ReturnRewardResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.BindAll<ReturnRewardModule>().Later();
        container.BindRewardEvents();
        container.BindCheatsPart<ReturnRewardCheatsPart>();
        container.BindSignal<BeforeSaveStateSignal, ReturnRewardModule>((module, signal) => module.OnBeforeSaveState(signal.SaveTrigger));
        return container;
    }
}
