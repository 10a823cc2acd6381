using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>How the card of a goal comes into the list, and how it leaves when the goal is done: a check mark, then its picture flies to the chapter.</summary>
public sealed class GoalCardAnimation : Component
{
    [Authored] private CanvasGroup _canvasGroup = null!;

    /// <summary>Invites to play.</summary>
    [Authored] private Transform _starButtonViewTransform = null!;
    [Authored] private ITweenSequenceData _starButtonViewShowTweenSequenceData = null!;

    /// <summary>Comes from the chapter to the button.</summary>
    [Authored] private SceneObject _starFlyTemplate = null!;
    [Authored] private Transform _starPanelTransform = null!;
    [Authored] private SceneObject _starFlyObjPlaceholder = null!;
    [Authored] private ITweenSequenceData _starFlyObjTweenSequenceData = null!;

    /// <summary>The card's place in the list.</summary>
    [Authored] private Transform _goalContainerTransform = null!;
    [Authored] private ITweenSequenceData _goalContainerShowTweenSequenceData = null!;
    [Authored] private ITweenSequenceData _goalContainerHideTweenSequenceData = null!;

    /// <summary>The card itself.</summary>
    [Authored] private Transform _goalViewTransform = null!;
    [Authored] private ITweenSequenceData _goalViewShowTweenSequenceData = null!;
    [Authored] private ITweenSequenceData _goalViewHideTweenSequenceData = null!;

    [Authored] private Transform _checkTransform = null!;
    [Authored] private ITweenSequenceData _checkShowTweenSequenceData = null!;

    [Authored] private SceneObject _goalFlyTemplate = null!;
    [Authored] private SceneObject _goalFlyObjPlaceholder = null!;
    [Authored] private Transform _goalFlyStartTransform = null!;

    /// <summary>Leads into the middle of the placeholder.</summary>
    [Authored] private ITweenSequenceData _goalFlyObjTweenSequenceData = null!;

    [Authored] private SceneObject _effectTemplate = null!;
    [Authored] private float _effectDuration = 1;
    [Authored] private SceneObject _effectPlaceholder = null!;

    public void HideInstant() => _canvasGroup.Alpha = 0;

    public void DisableStarButton() => _starButtonViewTransform.SceneObject.SetActive(false);

    public async Task Show(CancellationToken cancellation)
    {
        _checkTransform.SceneObject.SetActive(false);
        _starButtonViewTransform.SceneObject.SetActive(true);
        _starButtonViewShowTweenSequenceData.CreateTweenSequence(_starButtonViewTransform).Play(0);
        _goalViewShowTweenSequenceData.CreateTweenSequence(_goalViewTransform).Play(0);
        await _goalContainerShowTweenSequenceData.PlayAsync(_goalContainerTransform, cancellation);
    }

    public async Task Hide(float flyDuration, float delayBeforeEffect, float delayBeforeHideContainer, CancellationToken cancellation)
    {
        _checkTransform.SceneObject.SetActive(true);
        await _checkShowTweenSequenceData.PlayAsync(_checkTransform, cancellation);
        cancellation.ThrowIfCancellationRequested();
        _goalViewHideTweenSequenceData.CreateTweenSequence(_goalViewTransform).Play(0);
        await Wait.Seconds(delayBeforeEffect, cancellation: cancellation);
        Fly(_goalFlyTemplate, _goalFlyStartTransform, _goalFlyObjPlaceholder, _goalFlyObjTweenSequenceData, flyDuration);
        GameTimer.After(flyDuration, () => ShowArrivalEffect(_effectPlaceholder, _goalFlyObjPlaceholder), owner: this);
        await Wait.Seconds(delayBeforeHideContainer, cancellation: cancellation);
        await _goalContainerHideTweenSequenceData.PlayAsync(_goalContainerTransform, cancellation);
    }

    public async Task StartStarFly(float flyDuration, float delayBeforeEffect, CancellationToken cancellation)
    {
        Fly(_starFlyTemplate, _starPanelTransform, _starFlyObjPlaceholder, _starFlyObjTweenSequenceData, flyDuration);
        await Wait.Seconds(delayBeforeEffect, cancellation: cancellation);
        ShowArrivalEffect(_starFlyObjPlaceholder, _starFlyObjPlaceholder);
    }

    protected override void OnWake() => _checkTransform.SceneObject.SetActive(false);

    private static void Fly(SceneObject template, Transform from, SceneObject to, ITweenSequenceData tween, float duration)
    {
        var flying = template.Create(to);
        flying.Transform.Position = from.Position;
        // The list around the cards would hide it on most of its way.
        flying.BringInFront();
        tween.GetValueObject<DurationValueObject>()!.Duration = new Duration(duration);
        tween.CreateTweenSequence(flying.Transform).OnComplete(() => flying.SetActive(false)).Play(0);
    }

    private void ShowArrivalEffect(SceneObject parent, SceneObject place)
    {
        var effect = _effectTemplate.Create(parent);
        effect.Transform.Position = place.Transform.Position;
        GameTimer.After(_effectDuration, () => effect.SetActive(false), owner: this);
    }
}
