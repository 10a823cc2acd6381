using Orvat.DeveVudodad.Cascades.Impl;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.Cascade;
using Orvat.HollinOfUsko.WeaklyContest;

namespace Orvat.DeveVudodad.Cascades;

public static class CascadeDiContainerExtensions
{
    public static void BindCascade(this Container container, IAssetReference<CascadeResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.Bind<Impl.Cascade>(typeof(Impl.Cascade), typeof(ICascade));
        container.BindLiveOpsAction<CascadeAction>("cascades");
        container.BindWeeklyContestEvent<CascadeWeeklyContestEvent>("cascades");
        container.BindCheatsPart<CascadeCheatsPart>();
    }

    /// <summary>For a level, where the event may be missing.</summary>
    public static void BindCascadeM3(this Container container)
    {
        if (!container.HasBinding<ICascade>())
            return;
        container.BindAll<CascadeDestroyTargetCounter>();
        container.BindAll<CascadeProgressLostSender>();
    }
}
