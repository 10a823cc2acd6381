using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;
using ITimer = Orvat.DeveVudodad.Tokens.ITimer;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Says how long a quest still takes, and when it is time, that only the league is left to finish.</summary>
public sealed class QuestTimerBubbleHintComponent : BubbleHintComponent
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private string _finishTournamentKey = "";

    /// <summary>A format with one place, for the time.</summary>
    [Authored] private string _waitKey = "";

    private ITimer? _timer;

    public override void Init(IDataProvider? dataProvider, bool isShowSingleReward)
    {
        if (dataProvider is null)
            return;
        _timer = dataProvider.GetData<ITimer>();
        if (_timer is null or { IsCompleted: true })
        {
            ShowThatItIsTime();
            return;
        }
        SetHintText(string.Format(_localization.GetText(_waitKey), _localization.FormatTimeLeft(_timer.CurrentValue)));
        _timer.OnComplete += OnTimerComplete;
    }

    protected override void OnDestroy() => StopWaiting();

    private void OnTimerComplete()
    {
        StopWaiting();
        ShowThatItIsTime();
    }

    private void StopWaiting()
    {
        if (_timer is not null)
            _timer.OnComplete -= OnTimerComplete;
    }

    private void ShowThatItIsTime() => SetHintText(_localization.GetText(_finishTournamentKey));
}
