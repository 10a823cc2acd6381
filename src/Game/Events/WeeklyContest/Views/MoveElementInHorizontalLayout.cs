using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Lets the player's plate slide past those that it overtook, or that overtook it. Each of them makes room in turn.</summary>
public sealed class MoveElementInHorizontalLayout : Component
{
    [Inject] private ISound _sound = null!;
    [Inject] private IInput _input = null!;

    /// <summary>The plates, in the order of their places.</summary>
    [Authored] private HorizontalLayoutGroup _targetLayoutComponent = null!;

    /// <summary>Keeps the plate in sight.</summary>
    [Authored] private ScrollRectEnsureVisible _scroll = null!;
    [Authored] private float _delayBeforeStartMove = 0.6f;

    /// <summary>For each place.</summary>
    [Authored] private float _moveDuration = 0.45f;
    [Authored] private float _scaleOffset = 0.12f;
    [Authored] private Ease _easeTypeMoveRival = Ease.InOutSine;
    [Authored] private Ease _easeTypeMovePlayer = Ease.Linear;
    [Authored] private ISoundData? _moveSoundData = null;

    private CancellationTokenSource? _cts;
    private RectTransform? _followed;
    private bool _isInputOff;

    /// <param name="fromPlace">Counted from 1, as is the other.</param>
    public async ValueTask ShowMoveElementsAnimation(int fromPlace, int toPlace)
    {
        _cts?.Cancel();
        _cts = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        var plates = _targetLayoutComponent.SceneObject.Children.Select(child => child.GetComponent<WeeklyContestPlayerView>()).OfType<WeeklyContestPlayerView>().ToList();
        if (plates.Count < Math.Max(fromPlace, toPlace) || Math.Min(fromPlace, toPlace) < 1)
            return;
        var player = plates[fromPlace - 1];
        // A tab that comes wakes before the row in it, which then lays out the plates.
        await Wait.NextUpdate(_cts.Token);
        Layout.RebuildNow((RectTransform)_targetLayoutComponent.Transform);
        _scroll.PositionOnItem((RectTransform)player.Transform);
        if (fromPlace == toPlace)
            return;
        _isInputOff = true;
        _input.DisableInput();
        try
        {
            await Wait.Seconds(_delayBeforeStartMove, cancellation: _cts.Token);
            await MoveElements(plates, fromPlace - 1, toPlace - 1, _cts.Token);
        }
        finally
        {
            GiveInputBack();
            _followed = null;
            if (!IsDestroyed)
            {
                player.SceneObject.SiblingIndex = toPlace - 1;
                _targetLayoutComponent.Enabled = true;
            }
        }
    }

    protected override void OnUpdate() => _scroll.PositionOnItem(_followed);

    protected override void OnDisable()
    {
        _cts?.Cancel();
        GiveInputBack();
    }

    private async ValueTask MoveElements(List<WeeklyContestPlayerView> plates, int fromIndex, int toIndex, CancellationToken cancellation)
    {
        var positions = plates.ConvertAll(plate => plate.Transform.LocalPosition);
        var direction = Math.Sign(toIndex - fromIndex);
        var steps = Math.Abs(toIndex - fromIndex);
        var player = plates[fromIndex];
        _targetLayoutComponent.Enabled = false;
        // In front of the others.
        player.SceneObject.SiblingIndex = plates.Count - 1;
        _followed = (RectTransform)player.Transform;
        if (_moveSoundData is not null)
            _sound.PlaySound(_moveSoundData);
        player.ChangePlaceAsync(toIndex, _moveDuration, direction, cancellation).Quietly().Forget();
        player.Transform.MoveLocalTo(positions[toIndex], _moveDuration * steps).With(_easeTypeMovePlayer).Play();
        player.Transform.ScaleTo(1 + _scaleOffset, _moveDuration / 2).With(Ease.OutQuad).Play();
        for (var index = fromIndex + direction; index != toIndex + direction; index += direction)
        {
            plates[index].Transform.MoveLocalTo(positions[index - direction], _moveDuration).With(_easeTypeMoveRival).Play();
            await Wait.Seconds(_moveDuration / 2, cancellation: cancellation);
            plates[index].SetPlace(index - direction);
            await Wait.Seconds(_moveDuration / 2, cancellation: cancellation);
        }
        player.Transform.ScaleTo(1, 0.2f).With(Ease.OutBack).Play();
    }

    private void GiveInputBack()
    {
        if (!_isInputOff)
            return;
        _isInputOff = false;
        _input.EnableInput();
    }
}
