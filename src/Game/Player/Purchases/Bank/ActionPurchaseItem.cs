using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Something that an event or offer sells while it runs.</summary>
public class ActionPurchaseItem : DynamicInAppPurchaseItem
{
    /// <summary>A window that sells several things has one for all.</summary>
    [Authored] private TimerCounter? _timerCounter = null;

    protected BaseLiveOpsAction Action { get; private set; } = null!;

    protected override bool IsOnSale => base.IsOnSale && !Action.IsFinished;

    public override void SetData(IDataProvider? dataProvider)
    {
        Action = dataProvider!.GetData<BaseLiveOpsAction>()!;
        base.SetData(dataProvider);
        _timerCounter?.Init(Action.Timer);
        _timerCounter?.StartTimer();
    }
}
