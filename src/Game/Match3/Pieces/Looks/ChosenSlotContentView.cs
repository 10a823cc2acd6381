using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Has several views and shows its content by one of them.</summary>
public abstract class ChosenSlotContentView : BaseSlotContentView
{
    public override IEffect? DestroyEffect => ChosenView?.DestroyEffect;

    public override int LayersCount => ChosenView?.LayersCount ?? 0;

    public override SceneObject? Icon => base.Icon ?? ChosenView?.Icon;

    protected BaseSlotContentView? ChosenView { get; set; }

    protected BaseSlotContent? SlotContent { get; set; }

    /// <summary>What moves on the field while its content is paused is only its end and its layers.</summary>
    private BaseSlotContentView? MovingView => SlotContent is { IsAnimationPaused.Value: true } ? null : ChosenView;

    public override void OnViewCreate(Action? onComplete) => ChosenView?.OnViewCreate(onComplete);

    public override void OnViewKill() => ChosenView?.OnViewKill();

    public override void OnViewIdle(Action? onComplete) => ChosenView?.OnViewIdle(onComplete);

    public override void OnViewClick(Action? onComplete) => MovingView?.OnViewClick(onComplete);

    public override void OnViewHit(Action? onComplete) => MovingView?.OnViewHit(onComplete);

    public override void OnViewHit(float forceDuration, Action? onComplete) => MovingView?.OnViewHit(forceDuration, onComplete);

    public override void OnViewDestroy(Action? onComplete) => ChosenView?.OnViewDestroy(onComplete);

    public override void OnViewGlitting(Action? onComplete) => MovingView?.OnViewGlitting(onComplete);

    public override bool IsAnimationPlayed(AnimationType animationType) => ChosenView?.IsAnimationPlayed(animationType) == true;

    public override void OnViewHintIdle(Action? onComplete, bool isLoop = false) => MovingView?.OnViewHintIdle(onComplete, isLoop);

    public override void OnViewHitAffect(Action? onComplete) => MovingView?.OnViewHitAffect(onComplete);

    public override void OnViewIdleActivity(Action? onComplete) => MovingView?.OnViewIdleActivity(onComplete);

    public override void OnViewTurnOff() => ChosenView?.OnViewTurnOff();

    public override void OnViewTurnOn() => ChosenView?.OnViewTurnOn();

    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete) =>
        MovingView?.PlayAnimationByType(animationType, onComplete);

    public override void OnChangeLayer(int layer) => ChosenView?.OnChangeLayer(layer);

    public override float GetHintAnimationDuration() => ChosenView?.GetHintAnimationDuration() ?? 0;

    public override void SetInitialFlipX(bool initialFlipX) => ChosenView?.SetInitialFlipX(initialFlipX);

    public override void SetInitialFlipY(bool initialFlipY) => ChosenView?.SetInitialFlipY(initialFlipY);

    public override void ShowView() => ChosenView?.SetActive(true);

    public override void HideView() => ChosenView?.SetActive(false);
}
