using Orvat.DeveVudodad.ReturnReward.Impl;
using Orvat.Framework.Saves;

namespace Orvat.DeveVudodad.ReturnReward;

public static class ReturnRewardBindings
{
    public static Container BindReturnReward(this Container container, ReturnRewardResourcesProvider resources)
    {
        container.Bind<ReturnRewardResourcesProvider>().ToInstance(resources);
        container.BindAll<ReturnRewardModule>();
        container.BindSignal<BeforeSaveStateSignal, ReturnRewardModule>((module, signal) => module.OnBeforeSaveState(signal.SaveTrigger));
        return container;
    }
}
