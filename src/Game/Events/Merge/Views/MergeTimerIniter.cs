using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Merge;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Lets the window count down, until the market packs up or all its shelves are full.</summary>
public sealed class MergeTimerIniter : Component, IDataConsumer
{
    [Inject] private IMergeCollection _collection = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private TimerCounter _timerCounter = null!;
    [Authored] private Text _text = null!;
    [Authored] private string _allCompletedLocalKey = "";

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<BaseLiveOpsAction>() is not { } action)
            return;
        _timerCounter.Init(action.Timer);
        _timerCounter.StartTimer();
        _collection.OnAllCollectionsCompleted += ShowCompleted;
    }

    protected override void OnDestroy() => _collection.OnAllCollectionsCompleted -= ShowCompleted;

    private void ShowCompleted()
    {
        _timerCounter.StopTimer();
        _text.Value = _localization.GetText(_allCompletedLocalKey);
    }
}
