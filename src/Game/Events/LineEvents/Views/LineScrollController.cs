using Engine.Animation;
using Engine.UI;

namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>Keeps the step that the player is working for in the middle of the strip, unless a reward would be out of sight to the left.</summary>
public sealed class LineScrollController : Component
{
    /// <summary>Of a step: so much may lie behind the edge, and one still knows it.</summary>
    private const float HalfHidden = 0.4f;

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
    public void SetScrollInStage(int centralStage) => _scrollRect.HorizontalNormalizedPosition = ToScrollValue(GetFirstVisibleStage(centralStage));

    /// <summary>Ends when the strip begins to move.</summary>
    public async Task MoveScrollToStage(int targetCentralStage, int startCentralStage, CancellationToken cancellation)
    {
        var (from, to) = (GetFirstVisibleStage(startCentralStage), GetFirstVisibleStage(targetCentralStage));
        if (from == to)
            return;
        // Who sees the beginning looks there first.
        if (from == 0 && _durationByDistance.Count > 0)
            await Wait.Seconds(_durationByDistance[0].Duration, cancellation: cancellation);
        MoveTo(to, from);
    }

    /// <summary>Ends when the step can be seen. One that is in sight already moves nothing.</summary>
    public async ValueTask BringIntoSightAsync(int stage, CancellationToken cancellation)
    {
        var first = _scrollRect.HorizontalNormalizedPosition * MaxStageToScroll;
        if (stage >= first - HalfHidden && stage < first + _maxVisibleStagesCount + HalfHidden)
            return;
        await Wait.Seconds(MoveTo(Math.Clamp(stage - _maxVisibleStagesCount / 2, 0, MaxStageToScroll), (int)MathF.Round(first)), cancellation: cancellation);
    }

    /// <returns>How long it takes.</returns>
    private float MoveTo(int firstVisible, int from)
    {
        var seconds = _durationByDistance.Find(move => move.Distance >= Math.Abs(firstVisible - from))?.Duration ?? 0;
        new FloatTween(
            () => _scrollRect.HorizontalNormalizedPosition, value => _scrollRect.HorizontalNormalizedPosition = value, ToScrollValue(firstVisible), seconds)
        {
            Target = this,
            Ease = _cameraMoveEase,
        }.Play();
        return seconds;
    }

    private int GetFirstVisibleStage(int centralStage)
    {
        var firstToTake = Enumerable.Range(0, _stagesCount).FirstOrDefault(stage => !_isRewardGiven(stage));
        return Math.Clamp(Math.Min(centralStage - _maxVisibleStagesCount / 2, firstToTake), 0, MaxStageToScroll);
    }

    private float ToScrollValue(int firstVisible) => MaxStageToScroll == 0 ? 0 : firstVisible / (float)MaxStageToScroll;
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
