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
    [Authored] private List<ScrollDurationByDistance> _durationByDistance = [];

    private IReadOnlyList<LineStageElement> _stages = [];
    private Func<int, bool> _isRewardGiven = _ => true;
    private Tween? _move;

    private int MaxStageToScroll => Math.Max(_stages.Count - _maxVisibleStagesCount, 0);

    /// <summary>With the part of it that lies behind the edge.</summary>
    private float FirstVisibleStage => _scrollRect.HorizontalNormalizedPosition * MaxStageToScroll;

    private float ShortestDuration => _durationByDistance.FirstOrDefault()?.Duration ?? 0;

    public void Init(IReadOnlyList<LineStageElement> stages, Func<int, bool> isRewardGiven) => (_stages, _isRewardGiven) = (stages, isRewardGiven);

    /// <summary>The strip must have its size.</summary>
    public void SetScrollInStage(int centralStage) => _scrollRect.HorizontalNormalizedPosition = ToScrollValue(GetFirstVisibleStage(centralStage));

    /// <summary>For who comes for the first time, and sees what it all leads to.</summary>
    public void SetScrollLastStageImmediately() => _scrollRect.HorizontalNormalizedPosition = ToScrollValue(MaxStageToScroll);

    /// <summary>Ends when the strip begins to move.</summary>
    public async Task MoveScrollToStage(int targetCentralStage, int startCentralStage, CancellationToken cancellation)
    {
        var (from, to) = (GetFirstVisibleStage(startCentralStage), GetFirstVisibleStage(targetCentralStage));
        if (from == to)
            return;
        // Who sees the beginning looks there first.
        if (from == 0)
            await Wait.Seconds(ShortestDuration, cancellation: cancellation);
        MoveTo(to, from);
    }

    /// <summary>What the player has chosen comes to the middle, as quickly as its neighbour would.</summary>
    public void MoveScrollToStageByMinimalDistanceDuration(int targetCentralStage)
    {
        var (view, stage) = ((RectTransform)_scrollRect.Transform, (RectTransform)_stages[targetCentralStage].Transform);
        var hidden = _scrollRect.Content!.Rect.Width - view.Rect.Width;
        if (hidden <= 0)
            return;
        var way = view.ToLocal(stage.LocalToWorld(new Vector3(stage.Rect.Center, 0))).X - view.Rect.Center.X;
        MoveTo(Math.Clamp(_scrollRect.HorizontalNormalizedPosition + way / hidden, 0, 1), ShortestDuration);
    }

    public bool IsInSight(int stage) => stage >= FirstVisibleStage - HalfHidden && stage <= FirstVisibleStage + _maxVisibleStagesCount - 1 + HalfHidden;

    /// <summary>Ends when the step can be seen. One that is in sight already moves nothing.</summary>
    public async ValueTask BringIntoSightAsync(int stage, CancellationToken cancellation)
    {
        if (IsInSight(stage))
            return;
        var first = Math.Clamp(stage - _maxVisibleStagesCount / 2, 0, MaxStageToScroll);
        await Wait.Seconds(MoveTo(first, (int)MathF.Round(FirstVisibleStage)), cancellation: cancellation);
    }

    /// <returns>How long it takes.</returns>
    private float MoveTo(int firstVisible, int from)
    {
        var seconds = DurationByDistance.Find(_durationByDistance, Math.Abs(firstVisible - from)) ?? 0;
        MoveTo(ToScrollValue(firstVisible), seconds);
        return seconds;
    }

    private void MoveTo(float position, float seconds)
    {
        _move?.Kill();
        _scrollRect.StopMoving();
        _move = new FloatTween(() => _scrollRect.HorizontalNormalizedPosition, Move, position, seconds) { Target = this, Ease = _cameraMoveEase }.Play();
    }

    private void Move(float position)
    {
        // Whoever takes hold of the strip has it.
        if (_scrollRect.IsDragging)
            _move?.Kill();
        else
            _scrollRect.HorizontalNormalizedPosition = position;
    }

    private int GetFirstVisibleStage(int centralStage)
    {
        var firstToTake = Enumerable.Range(0, _stages.Count).FirstOrDefault(stage => !_isRewardGiven(stage));
        return Math.Clamp(Math.Min(centralStage - _maxVisibleStagesCount / 2, firstToTake), 0, MaxStageToScroll);
    }

    private float ToScrollValue(int firstVisible) => MaxStageToScroll == 0 ? 0 : firstVisible / (float)MaxStageToScroll;
}

/// <summary>How long something takes that leads over so many steps. Of several, the first one that is long enough counts.</summary>
public abstract class DurationByDistance
{
    /// <summary>In steps.</summary>
    [Authored]
    public int Distance { get; set; }

    /// <summary>In seconds.</summary>
    [Authored]
    public float Duration { get; set; }

    public static float? Find(IEnumerable<DurationByDistance> durations, int distance) => durations.FirstOrDefault(duration => duration.Distance >= distance)?.Duration;
}

public sealed class ScrollDurationByDistance : DurationByDistance;

/// <summary>For a whole bar, when so many are filled one after the other.</summary>
public sealed class FillDurationByDistance : DurationByDistance;
