using Engine.Animation;
using Engine.UI;

namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>Keeps the step that the player is working for in the middle of the strip, unless a reward would be out of sight to the left.</summary>
public sealed class LineScrollController : Component
{
    [Authored] private int _maxVisibleStagesCount = 1;
    [Authored] private ScrollView _scrollRect = null!;
    [Authored] private Ease _cameraMoveEase = Ease.Linear;

    /// <summary>The first one that is long enough counts.</summary>
    [Authored] private List<ScrollDurationByDistance> _durationByDistance = [];

    private Func<int, bool> _isRewardGiven = _ => true;
    private int _stagesCount;

    private int MaxStageToScroll => Math.Max(_stagesCount - _maxVisibleStagesCount, 0);

    public void Init(int stagesCount, Func<int, bool> isRewardGiven) => (_stagesCount, _isRewardGiven) = (stagesCount, isRewardGiven);

    /// <summary>The strip must have its size.</summary>
    public void SetScrollInStage(int centralStage) => _scrollRect.HorizontalNormalizedPosition = GetScrollValue(centralStage);

    /// <summary>Ends when the strip begins to move.</summary>
    public async Task MoveScrollToStage(int targetCentralStage, int startCentralStage, CancellationToken cancellation)
    {
        var (from, to) = (GetFirstVisibleStage(startCentralStage), GetFirstVisibleStage(targetCentralStage));
        if (from == to)
            return;
        // Who sees the beginning looks there first.
        if (from == 0 && _durationByDistance.Count > 0)
            await Wait.Seconds(_durationByDistance[0].Duration, cancellation: cancellation);
        var seconds = _durationByDistance.Find(move => move.Distance >= Math.Abs(to - from))?.Duration ?? 0;
        new FloatTween(
            () => _scrollRect.HorizontalNormalizedPosition, value => _scrollRect.HorizontalNormalizedPosition = value, GetScrollValue(targetCentralStage), seconds)
        {
            Target = this,
            Ease = _cameraMoveEase,
        }.Play();
    }

    private int GetFirstVisibleStage(int centralStage)
    {
        var firstToTake = Enumerable.Range(0, _stagesCount).FirstOrDefault(stage => !_isRewardGiven(stage));
        return Math.Clamp(Math.Min(centralStage - _maxVisibleStagesCount / 2, firstToTake), 0, MaxStageToScroll);
    }

    private float GetScrollValue(int centralStage) => MaxStageToScroll == 0 ? 0 : GetFirstVisibleStage(centralStage) / (float)MaxStageToScroll;
}

public sealed class ScrollDurationByDistance
{
    /// <summary>In steps.</summary>
    [Authored]
    public int Distance { get; set; }

    /// <summary>In seconds.</summary>
    [Authored]
    public float Duration { get; set; }
}
