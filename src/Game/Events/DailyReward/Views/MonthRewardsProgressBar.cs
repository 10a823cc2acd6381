using System.Globalization;
using Engine.UI;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.DailyReward.Impl;

/// <summary>The way from chest to chest, however many days lie between them.</summary>
public sealed class MonthRewardsProgressBar : Component
{
    /// <summary>Steps of the bar for each chest.</summary>
    private const int SCALE_FACTOR = 100;

    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private HorizontalProgressBar _progressBar = null!;

    /// <summary>Days of this month that brought a gift.</summary>
    [Authored] private Text _text = null!;
    [Authored] private Transform _monthRewards = null!;
    [Authored] private MonthRewardView _monthRewardTemplate = null!;

    private readonly List<MonthRewardView> _monthRewardsViews = [];
    private DailyRewardState _state = null!;

    public void Initialize(DailyRewardState state)
    {
        _state = state;
        ShowDays(state.MonthRewardsProgress.LastRewardProgress);
        foreach (var reward in state.Config.MonthRewards)
        {
            var view = _instantiator.Create(_monthRewardTemplate, _monthRewards.SceneObject);
            view.Init(reward, _monthRewardsViews.Count, isCollected: reward.Day <= state.MonthRewardsProgress.LastRewardProgress);
            _monthRewardsViews.Add(view);
        }
        if (state.Config.MonthRewards.Count > 0)
            _progressBar.Init(new ProgressBarData(state.Config.MonthRewards.Count * SCALE_FACTOR, GetStep(state.MonthRewardsProgress.LastRewardProgress)));
    }

    /// <summary>Goes on to today, and opens the chest that is reached.</summary>
    /// <returns>The chest.</returns>
    public async ValueTask<Transform?> ShowProgressAsync(CancellationToken cancellation)
    {
        var (before, today) = (_state.MonthRewardsProgress.LastRewardProgress, _state.MonthRewardsProgress.Today);
        if (today == before)
            return null;
        await _progressBar.SetProgressAsync(GetStep(today), GetStep(before), cancellation);
        ShowDays(today);
        if (_monthRewardsViews.Find(view => view.Day == today) is not { } reached)
            return null;
        await reached.OpenAsync(cancellation);
        return reached.Transform;
    }

    private void ShowDays(int count) => _text.Value = count.ToString(CultureInfo.InvariantCulture);

    private int GetStep(int day) => (int)Math.Round(_state.Config.GetMonthStage(day) * SCALE_FACTOR);
}
