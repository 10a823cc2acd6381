using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Spreads the layers of a content over several views, which lose them one after the other, the last view first. Each of them has a layer more than its
/// share: at its layer 1 nothing is left of it.
/// </summary>
public sealed class IndependentLayersSkeletalView : BaseSlotContentView
{
    [Authored] private SlotContentSkeletalView? _backgroundView = null;
    [Authored] private SlotContentSkeletalMultilayerView[] _layersViews = [];

    /// <summary>Answers a press in place of the views.</summary>
    [Authored] private RandomAnimationPlayer? _onClickOverrideHandler = null;

    [Authored] private bool _needHideViewOnDestroy = false;
    private int _layer;

    public override IEffect? DestroyEffect => _backgroundView?.DestroyEffect;

    public override int LayersCount => _layersViews.Sum(GetShare);

    private IEnumerable<BaseSlotContentView> Views => _backgroundView is null ? _layersViews : [_backgroundView, .. _layersViews];

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        _layer = info?.parameters.Find(LevelItemAttributes.LAYER)?.Int ?? slotContent.ContentLife;
        _backgroundView?.OnSetupByContentInfo(slotContent, slot, info);
        for (var i = 0; i < _layersViews.Length; i++)
        {
            var own = info?.Clone() ?? new SlotContentData();
            own[LevelItemAttributes.LAYER].Int = GetLayerOf(i);
            _layersViews[i].OnSetupByContentInfo(slotContent, slot, own);
        }
    }

    public override void OnSetup(BaseSlotContent slotContent, Slot? slot)
    {
        _layer = LayersCount;
        ForEach(view => view.OnSetup(slotContent, slot));
    }

    public override void OnViewCreate(Action? onComplete) => ForEach(view => view.OnViewCreate(null));

    public override void OnViewIdle(Action? onComplete) => ForEach(view => view.OnViewIdle(null));

    public override void OnViewClick(Action? onComplete)
    {
        if (_onClickOverrideHandler is not null)
            _onClickOverrideHandler.PlayRandomAnimation();
        else
            ForEach(view => view.OnViewClick(null));
    }

    public override void OnViewHit(Action? onComplete) => Hit((view, complete) => view.OnViewHit(complete), onComplete);

    public override void OnViewHit(float forceDuration, Action? onComplete) => Hit((view, complete) => view.OnViewHit(forceDuration, complete), onComplete);

    public override void OnViewDestroy(Action? onComplete)
    {
        _backgroundView?.OnViewDestroy(null);
        if (_needHideViewOnDestroy)
            HideView();
    }

    public override void OnViewGlitting(Action? onComplete) => ForEach(view => view.OnViewGlitting(null));

    public override bool IsAnimationPlayed(AnimationType animationType) =>
        _layersViews.Length == 0 ? _backgroundView?.IsAnimationPlayed(animationType) == true : _layersViews[FindView(_layer)].IsAnimationPlayed(animationType);

    public override void OnViewHintIdle(Action? onComplete, bool isLoop = false) => ForEach(view => view.OnViewHintIdle(null));

    public override void OnViewHitAffect(Action? onComplete) => ForEach(view => view.OnViewHitAffect(null));

    public override void OnViewIdleActivity(Action? onComplete) => ForEach(view => view.OnViewIdleActivity(null));

    public override void OnViewTurnOff() => ForEach(view => view.OnViewTurnOff());

    public override void OnViewTurnOn() => ForEach(view => view.OnViewTurnOn());

    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete)
    {
        _backgroundView?.PlayAnimationByType(animationType, onComplete);
        foreach (var view in _layersViews)
            view.PlayAnimationByType(animationType, null);
    }

    public override void OnChangeLayer(int layer)
    {
        _layer = layer;
        if (layer < 1 || layer > LayersCount)
            return;
        for (var i = 0; i < _layersViews.Length; i++)
            _layersViews[i].OnChangeLayer(GetLayerOf(i));
    }

    public override float GetHintAnimationDuration() => Views.Select(view => view.GetHintAnimationDuration()).DefaultIfEmpty(0).Max();

    public override void SetInitialFlipX(bool initialFlipX) => ForEach(view => view.SetInitialFlipX(initialFlipX));

    public override void SetInitialFlipY(bool initialFlipY) => ForEach(view => view.SetInitialFlipY(initialFlipY));

    public override void ShowView() => ForEach(view => view.ShowView());

    public override void HideView() => ForEach(view => view.HideView());

    private static int GetShare(BaseSlotContentView view) => view.LayersCount - 1;

    /// <summary>What a layer view still has of its share, and one.</summary>
    private int GetLayerOf(int index) =>
        Math.Clamp(_layer + 1 - _layersViews.Take(index).Sum(GetShare), 1, _layersViews[index].LayersCount);

    /// <summary>The layer view that this layer falls to.</summary>
    private int FindView(int layer)
    {
        for (var i = 0; i < _layersViews.Length; layer -= GetShare(_layersViews[i++]))
            if (GetShare(_layersViews[i]) >= layer)
                return i;
        return 0;
    }

    /// <summary>What stands before the view that is hit is shaken, and with the last layer hit as well.</summary>
    private void Hit(Action<BaseSlotContentView, Action?> hit, Action? onComplete)
    {
        var target = FindView(_layer);
        List<BaseSlotContentView> shaken = [.. Views.TakeWhile(view => view != _layersViews.ElementAtOrDefault(target))];
        foreach (var view in shaken)
            if (_layer > 1)
                view.OnViewHitAffect(null);
            else
                hit(view, null);
        if (target < _layersViews.Length)
            hit(_layersViews[target], onComplete);
        _layer--;
    }

    private void ForEach(Action<BaseSlotContentView> action)
    {
        foreach (var view in Views)
            action(view);
    }
}
