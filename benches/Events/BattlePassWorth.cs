using Orvat.DeveVudodad.LiveOps.Impl;

namespace Bench;

/// <summary>The free track: the gold one is sold by the store.</summary>
internal sealed class BattlePassWorth : IEventWorth
{
    public string Name => "pass, free track";

    public double GetWeek() => EventWorths.FindEntries(BattlePassAction.ACTION_TYPE_STRING).Sum(EventWorths.CountRunsAWeek)
        * EventWorths.Calendar.BattlePassConfig!.BattlePassBundlesVariants
            .Average(variant => EventWorths.Of(variant.Bundles.Where(bundle => !bundle.IsGold).SelectMany(bundle => bundle.TokensAmounts)));
}
