using Engine.Animation;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>
/// The best thing of a shelf is made before the player's eyes: two things part, meet in the middle of a frame, and are one. The frame stays inside the window. The show
/// takes its own time, and goes by itself.
/// </summary>
public sealed class FinalMergeEffect : Component
{
    /// <summary>What must be seen as a whole.</summary>
    [Authored] private RectTransform _viewFinalMerge = null!;

    /// <summary>Moves inside where the frame would stick out, and back when it is over.</summary>
    [Authored] private Transform _normalizeView = null!;
    [Authored] private SceneObject _firstCardContainer = null!;
    [Authored] private SceneObject _secondCardContainer = null!;
    [Authored] private SceneObject _resultCardContainer = null!;
    [Authored] private TimelinePlayer _timelinePlayer = null!;
    [Authored] private ITweenSequenceData _moveToCenterTween = null!;
    [Authored] private ITweenSequenceData _normalizeViewTween = null!;
    [Authored] private float _delayBetweenReturn = 0.8f;
    [Authored] private ITweenSequenceData _returnViewTween = null!;

    /// <summary>Seconds until the new thing may be taken from here. The show lasts longer.</summary>
    [Authored] private float _durationEffect = 1.5f;

    private CardView _firstCard = null!;
    private CardView _secondCard = null!;
    private RectTransform _viewTransform = null!;

    /// <param name="viewTransform">The frame stays inside it.</param>
    public void Init(CardView firstCard, CardView secondCard, CardView resultCard, RectTransform viewTransform)
    {
        firstCard.SceneObject.SetParent(_firstCardContainer);
        secondCard.SceneObject.SetParent(_secondCardContainer);
        resultCard.SceneObject.SetParent(_resultCardContainer);
        (_firstCard, _secondCard, _viewTransform) = (firstCard, secondCard, viewTransform);
        _timelinePlayer.Evaluate(0);
    }

    public ValueTask PlayAnimationsAsync(CancellationToken cancellation)
    {
        MergeAnimationAsync(cancellation).Quietly().Forget();
        return Wait.Seconds(_durationEffect, cancellation: cancellation);
    }

    private async ValueTask MergeAnimationAsync(CancellationToken cancellation)
    {
        _normalizeViewTween.GetValueObject<TweenPositionToValueObject>()?.SetPosition(new Vector3(GetNormalizedOffsetVector(), 0));
        _normalizeViewTween.CreateTweenSequence(_normalizeView).Play(0);
        var second = _moveToCenterTween.PlayAsync(_secondCard.Transform, cancellation);
        await _moveToCenterTween.PlayAsync(_firstCard.Transform, cancellation);
        await second;
        cancellation.ThrowIfCancellationRequested();
        _returnViewTween.CreateTweenSequence(_normalizeView).Play(_delayBetweenReturn);
        _timelinePlayer.Play();
        await Wait.Seconds(_timelinePlayer.Duration, cancellation: cancellation);
        SceneObject.Destroy();
    }

    /// <summary>By how much the frame sticks out, towards the middle.</summary>
    private Vector2 GetNormalizedOffsetVector()
    {
        var (window, frame, place) = (_viewTransform.Rect.Size, _viewFinalMerge.Rect.Size, _viewFinalMerge.AnchoredPosition);
        return new Vector2(GetOffset(window.X, frame.X, place.X), GetOffset(window.Y, frame.Y, place.Y));

        static float GetOffset(float window, float frame, float place) => Math.Clamp(place, -Math.Max(window - frame, 0) / 2, Math.Max(window - frame, 0) / 2) - place;
    }
}
