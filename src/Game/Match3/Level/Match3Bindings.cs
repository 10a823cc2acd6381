using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Match3.Impl;

public static class Match3Bindings
{
    /// <summary>What the whole game needs to start levels and to hear of them. Needs the common configuration of levels.</summary>
    public static Container BindMatch3(this Container container, LevelsBalanceConfig balance)
    {
        container.DeclareSignal<OnSessionWinSignal>(mayBeUnheard: true);
        container.DeclareSignal<GamePauseChangedSignal>(mayBeUnheard: true);
        container.BindAll<LevelsBalanceConfig>().ToInstance(balance);
        container.BindAll<LevelsBalanceProvider>();
        container.BindAll<M3BalanceVariantProvider>();
        container.BindFactory<BoosterUnlockRequirement.Factory>().To<BoosterUnlockRequirement>();
        container.BindAll<Match3Module>();
        container.BindAll<ProgressLostAggregator>();
        return container;
    }
}
