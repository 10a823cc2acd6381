using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Lets the window count down, or say that the market packs up.</summary>
public sealed class MergeTimerIniter : Component, IDataConsumer
{
    [Authored] private TimerCounter _timerCounter = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<BaseLiveOpsAction>() is not { } action)
            return;
        _timerCounter.Init(action.Timer);
        _timerCounter.StartTimer();
    }
}
