using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shows a content by several views at once. The main one answers for all.</summary>
public abstract class GenericCompositeSlotContentView<T> : BaseSlotContentView where T : BaseSlotContentView
{
    [Authored] private T? _mainView = null;
    [Authored] private List<BaseSlotContentView> _additionalViews = [];

    public override IEffect? DestroyEffect => MainView.DestroyEffect;

    public override int LayersCount => MainView.LayersCount;

    protected T MainView => _mainView!;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        if (HasMainView())
            ForEach(view => view.OnSetupByContentInfo(slotContent, slot, info));
    }

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot)
    {
        if (HasMainView())
            ForEach(view => view.OnSetup(slotContent, slot));
    }

    public override void OnViewCreate(Action? onComplete) => ForEach(view => view.OnViewCreate(onComplete));

    public override void OnViewKill() => ForEach(view => view.OnViewKill());

    public override void OnViewIdle(Action? onComplete) => ForEach(view => view.OnViewIdle(onComplete));

    public override void OnViewClick(Action? onComplete) => ForEach(view => view.OnViewClick(onComplete));

    public override void OnViewHit(Action? onComplete) => ForEach(view => view.OnViewHit(onComplete));

    public override void OnViewHit(float forceDuration, Action? onComplete) => ForEach(view => view.OnViewHit(forceDuration, onComplete));

    public override void OnViewDestroy(Action? onComplete) => ForEach(view => view.OnViewDestroy(onComplete));

    public override void OnViewGlitting(Action? onComplete) => ForEach(view => view.OnViewGlitting(onComplete));

    public override bool IsAnimationPlayed(AnimationType animationType) =>
        MainView.IsAnimationPlayed(animationType) || _additionalViews.Exists(view => view.IsAnimationPlayed(animationType));

    public override void OnViewHintIdle(Action? onComplete, bool isLoop = false) => ForEach(view => view.OnViewHintIdle(onComplete, isLoop));

    public override void OnViewHitAffect(Action? onComplete) => ForEach(view => view.OnViewHitAffect(onComplete));

    public override void OnViewIdleActivity(Action? onComplete) => ForEach(view => view.OnViewIdleActivity(onComplete));

    public override void OnViewTurnOff() => ForEach(view => view.OnViewTurnOff());

    public override void OnViewTurnOn() => ForEach(view => view.OnViewTurnOn());

    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete) =>
        ForEach(view => view.PlayAnimationByType(animationType, onComplete));

    public override void OnChangeLayer(int layer) => ForEach(view => view.OnChangeLayer(layer));

    public override float GetHintAnimationDuration()
    {
        var longest = MainView.GetHintAnimationDuration();
        foreach (var view in _additionalViews)
            longest = Math.Max(longest, view.GetHintAnimationDuration());
        return longest;
    }

    public override void SetInitialFlipX(bool initialFlipX) => ForEach(view => view.SetInitialFlipX(initialFlipX));

    public override void SetInitialFlipY(bool initialFlipY) => ForEach(view => view.SetInitialFlipY(initialFlipY));

    public override void ShowView() => SetViewsActive(true);

    public override void HideView() => SetViewsActive(false);

    private bool HasMainView()
    {
        if (_mainView is not null)
            return true;
        Log.Exception(new InvalidOperationException("#SlotContentCompositeView#Unable to use SlotContentCompositeView because _mainView is null"));
        return false;
    }

    private void ForEach(Action<BaseSlotContentView> action)
    {
        action(MainView);
        _additionalViews.ForEach(action);
    }

    private void SetViewsActive(bool isActive)
    {
        _mainView?.SetActive(isActive);
        foreach (var view in _additionalViews)
            view.SetActive(isActive);
    }
}
