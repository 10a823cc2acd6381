using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Merge;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Barbara eats what is dropped before her, and gives it back as long as nothing else happens.</summary>
public sealed class MergeTrashView : Component, IDrop
{
    private const float SecondsUntilEaten = 0.2f;

    [Inject] private IMergeTrash _mergeTrash = null!;
    [Inject] private IMergeDragAndInput _mergeInput = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private MergeFieldView _mergeFieldView = null!;
    [Authored] private SceneObject _mouth = null!;
    [Authored] private SkeletonGraphic _figure = null!;

    /// <summary>She chews whatever happens.</summary>
    [Authored] private string _eatAnimation = "";

    /// <summary>Shows that she would take what the player holds.</summary>
    [Authored] private string _askAnimation = "";
    [Authored] private ITweenSequenceData _swallowTween = null!;
    [Authored] private Button _returnButton = null!;
    [Authored] private TweenView _returnView = null!;
    [Authored] private ISoundData? _deleteCardSoundData = null;
    [Authored] private ISoundData? _returnCardSoundData = null;

    public void OnDrop(PointerEvent what)
    {
        if (!_mergeInput.IsInputEnabled || what.DragTarget?.GetComponent<CardView>() is not { IsDragging: true, ParentCell: { } cell } card)
            return;
        card.Take();
        cell.ReleaseCard();
        _mergeTrash.RemoveCard(cell.Position);
        EatAsync(card).Forget();
        _returnView.Show();
    }

    protected override void OnWake() => _returnView.Init(ViewState.Invisible);

    protected override void OnEnable()
    {
        _returnButton.Clicked += ReturnCard;
        _mergeFieldView.OnBeginAnyActivity += OnBeginAnyActivity;
    }

    protected override void OnDisable()
    {
        _returnButton.Clicked -= ReturnCard;
        _mergeFieldView.OnBeginAnyActivity -= OnBeginAnyActivity;
        CancelReturnPossibility();
    }

    private async Task EatAsync(CardView card)
    {
        Play(_deleteCardSoundData);
        _figure.Skeleton.Play(_eatAnimation, isLooped: true);
        card.SceneObject.SetParent(_mouth);
        card.Transform.ScaleTo(0, SecondsUntilEaten).With(Ease.InBack).Play();
        await card.Transform.MoveTo(_mouth.Transform.Position, SecondsUntilEaten).Play().WaitAsync();
        card.OrNone()?.SceneObject.Destroy();
        if (!IsDestroyed)
            _swallowTween.CreateTweenSequence(_figure.Transform).Play(0);
    }

    private void OnBeginAnyActivity()
    {
        CancelReturnPossibility();
        if (!_mergeInput.IsAnyCardDragging)
            return;
        _figure.Skeleton.Play(_askAnimation);
        _figure.Skeleton.Queue(_eatAnimation, isLooped: true);
    }

    private void ReturnCard()
    {
        if (!_mergeTrash.HasCardToReturn || !_mergeInput.IsInputEnabled)
            return;
        var turn = _mergeTrash.ReturnCard();
        _returnView.Hide();
        Play(_returnCardSoundData);
        var cell = _mergeFieldView.GetCell(turn.Position);
        cell.WithLockAsync(cell.SpawnCard(turn.Card, _mouth).FlyHomeAsync).Forget();
    }

    private void CancelReturnPossibility()
    {
        _mergeTrash.CancelReturnPossibility();
        _returnView.Hide();
    }

    private void Play(ISoundData? sound)
    {
        if (sound is not null)
            _sound.PlaySound(sound);
    }
}
