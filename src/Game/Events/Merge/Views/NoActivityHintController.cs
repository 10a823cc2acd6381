using Orvat.DeveVudodad.Merge;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Two things that go together stir when the player does nothing for a while, and at once when the table is full.</summary>
public sealed class NoActivityHintController : Component
{
    [Inject] private ICardsDataProvider _cardsDataProvider = null!;
    [Inject] private IMergeDragAndInput _mergeInput = null!;
    [Inject] private IMergeModel _mergeModel = null!;
    [Inject] private ICardsSpawner _cardsSpawner = null!;

    [Authored] private MergeFieldView _mergeFieldView = null!;
    [Authored] private ITweenSequenceData _hintTween = null!;

    private float _idleTime;

    protected override void OnEnable()
    {
        _idleTime = 0;
        _mergeFieldView.OnBeginAnyActivity += Restart;
        _cardsSpawner.OnNoPlace += ShowMove;
    }

    protected override void OnUpdate()
    {
        _idleTime = _mergeInput.IsMovingOrDragging.CurrentValue ? 0 : _idleTime + GameTime.Delta;
        if (_idleTime >= _cardsDataProvider.GetShowAvailableMoveTimerInterval())
            ShowMove();
    }

    protected override void OnDisable()
    {
        _mergeFieldView.OnBeginAnyActivity -= Restart;
        _cardsSpawner.OnNoPlace -= ShowMove;
    }

    private void ShowMove()
    {
        Restart();
        if (!_mergeModel.TryGetAvailableMove(out var move))
            return;
        Stir(_mergeFieldView.GetCell(move.First));
        Stir(_mergeFieldView.GetCell(move.Second));
    }

    private void Stir(MergeCellView cell)
    {
        if (cell.CardView.OrNone() is { } card)
            _hintTween.CreateTweenSequence(card.Picture).Play(0);
    }

    private void Restart() => _idleTime = 0;
}
