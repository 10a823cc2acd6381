using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Something that an event or offer sells while it runs.</summary>
public class ActionPurchaseItem : DynamicInAppPurchaseItem
{
    [Authored] private TimerCounter _timerCounter = null!;

    private BaseLiveOpsAction _action = null!;

    protected override bool IsOnSale => base.IsOnSale && !_action.IsFinished;

    public override void SetData(IDataProvider? dataProvider)
    {
        _action = dataProvider!.GetData<BaseLiveOpsAction>()!;
        base.SetData(dataProvider);
        _timerCounter.Init(_action.Timer);
        _timerCounter.StartTimer();
    }
}
