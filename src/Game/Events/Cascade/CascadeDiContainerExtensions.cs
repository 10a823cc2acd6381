using Orvat.DeveVudodad.Cascades.Impl;
using Orvat.DeveVudodad.LiveOps;
using Orvat.HollinOfUsko.Cascade;

namespace Orvat.DeveVudodad.Cascades;

public static class CascadeDiContainerExtensions
{
    public static void BindCascade(this Container container)
    {
        container.BindAll<Impl.Cascade>();
        container.BindLiveOpsAction<CascadeAction>("cascades");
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
