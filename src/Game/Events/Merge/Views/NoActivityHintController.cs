using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Merge;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Two things that go together nudge towards each other when the player does nothing for a while, and at once when the table is full.</summary>
public sealed class NoActivityHintController : Component
{
    [Inject] private ICardsDataProvider _cardsDataProvider = null!;
    [Inject] private IMergeDragAndInput _mergeInput = null!;
    [Inject] private IMergeModel _mergeModel = null!;
    [Inject] private IMergeTutorialService _tutorialService = null!;
    [Inject] private ICardsSpawner _cardsSpawner = null!;

    [Authored] private MergeFieldView _mergeFieldView = null!;

    /// <summary>Seconds, with all nudges.</summary>
    [Authored] private float _hintDuration = 1;

    /// <summary>As wide as a nudge is.</summary>
    [Authored] private float _hintDistance = 20;
    [Authored] private int _loopCount = 3;

    private CancellationTokenSource? _cts;
    private float _idleTime;

    /// <summary>Cancels the one before.</summary>
    public async Task ShowAvailablePair(Int2 coordOne, Int2 coordTwo, Action? callback = null)
    {
        CancelHintAnimation();
        var cancellation = (_cts = new CancellationTokenSource()).Token;
        var direction = Vector2.Normalize(new Vector2(coordTwo.x - coordOne.x, coordTwo.y - coordOne.y));
        await Task.WhenAll(Nudge(coordOne, direction), Nudge(coordTwo, -direction));
        callback?.Invoke();

        Task Nudge(Int2 place, Vector2 towards) => _mergeFieldView.GetCell(place).CardView.OrNone() is { } card
            ? card.ShowAvailableAnimation(new ShowAvailableMoveAnimationData(towards * _hintDistance, _hintDuration, _loopCount), cancellation)
            : Task.CompletedTask;
    }

    public void CancelHintAnimation() => _cts?.Cancel();

    protected override void OnEnable()
    {
        _idleTime = 0;
        _mergeFieldView.OnBeginAnyActivity += Restart;
        _mergeFieldView.OnMakeCellClick += Restart;
        _cardsSpawner.OnNoPlace += ShowHint;
    }

    protected override void OnUpdate()
    {
        _idleTime = _mergeInput.IsMovingOrDragging.CurrentValue ? 0 : _idleTime + GameTime.Delta;
        if (_cardsDataProvider.GetShowAvailableMoveTimerInterval() is > 0 and var interval && _idleTime >= interval)
            ShowHint();
    }

    protected override void OnDisable()
    {
        CancelHintAnimation();
        _mergeFieldView.OnBeginAnyActivity -= Restart;
        _mergeFieldView.OnMakeCellClick -= Restart;
        _cardsSpawner.OnNoPlace -= ShowHint;
    }

    /// <summary>The lesson has a hand of its own.</summary>
    private void ShowHint()
    {
        _idleTime = 0;
        if (!_tutorialService.IsTutorialInProcess && _mergeModel.TryGetAvailableMove(out var move))
            ShowAvailablePair(move.First, move.Second, () => _idleTime = 0).Forget();
    }

    private void Restart()
    {
        CancelHintAnimation();
        _idleTime = 0;
    }
}
