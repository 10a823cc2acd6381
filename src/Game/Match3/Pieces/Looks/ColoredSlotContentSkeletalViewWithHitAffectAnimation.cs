using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Has a figure for each colour and shows that of its own.</summary>
public sealed class ColoredSlotContentSkeletalViewWithHitAffectAnimation : BaseSlotContentView
{
    [Authored] private List<SlotColorToSlotContentView> _slotColorToViews = [];
    private SlotContentSkeletalViewWithHitAffectAnimation? _slotContentView;

    public ItemColor Color { get; private set; }

    public override IEffect? DestroyEffect => _slotContentView?.DestroyEffect;

    public override int LayersCount => _slotContentView?.LayersCount ?? 0;

    public void SetColor(ItemColor itemColor)
    {
        Color = itemColor;
        foreach (var entry in _slotColorToViews)
            entry.ContentView.SceneObject.SetActive(false, "another colour is shown");
        var found = _slotColorToViews.Find(entry => entry.Color == itemColor).ContentView;
        if (found is null)
        {
            Log.Error($"Trying to choose not existing color {itemColor} {SceneObject.Name}");
            return;
        }
        found.SceneObject.SetActive(true);
        _slotContentView = found;
        found.OnViewCreate(null);
    }

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        SetColor(info is not null && info.TryGetParameter(LevelItemAttributes.COLOR, out var color) ? color.ItemColor : ItemColor.Unknown);
        _slotContentView?.OnSetupByContentInfo(slotContent, slot, info);
    }

    public override void OnViewCreate(Action? onComplete) => _slotContentView?.OnViewCreate(onComplete);

    public override void OnViewKill() => _slotContentView?.OnViewKill();

    public override void OnViewIdle(Action? onComplete) => _slotContentView?.OnViewIdle(onComplete);

    public override void OnViewClick(Action? onComplete) => _slotContentView?.OnViewClick(onComplete);

    public override void OnViewHit(Action? onComplete) => _slotContentView?.OnViewHit(onComplete);

    public override void OnViewHit(float forceDuration, Action? onComplete) => _slotContentView?.OnViewHit(forceDuration, onComplete);

    public override void OnViewDestroy(Action? onComplete) => _slotContentView?.OnViewDestroy(onComplete);

    public override void OnViewGlitting(Action? onComplete) => _slotContentView?.OnViewGlitting(onComplete);

    public override bool IsAnimationPlayed(AnimationType animationType) => _slotContentView?.IsAnimationPlayed(animationType) == true;

    public override void OnViewHintIdle(Action? onComplete, bool isLoop = false) => _slotContentView?.OnViewHintIdle(onComplete, isLoop);

    public override void OnViewHitAffect(Action? onComplete) => _slotContentView?.OnViewHitAffect(onComplete);

    public override void OnViewIdleActivity(Action? onComplete) => _slotContentView?.OnViewIdleActivity(onComplete);

    public override void OnViewTurnOff() => _slotContentView?.OnViewTurnOff();

    public override void OnViewTurnOn() => _slotContentView?.OnViewTurnOn();

    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete) =>
        _slotContentView?.PlayAnimationByType(animationType, onComplete);

    public override void OnChangeLayer(int layer) => _slotContentView?.OnChangeLayer(layer);

    public override float GetHintAnimationDuration() => _slotContentView?.GetHintAnimationDuration() ?? 0;

    public override void SetInitialFlipX(bool initialFlipX) => _slotContentView?.SetInitialFlipX(initialFlipX);

    public override void SetInitialFlipY(bool initialFlipY) => _slotContentView?.SetInitialFlipY(initialFlipY);

    public override void ShowView() => _slotContentView?.SceneObject.SetActive(true);

    public override void HideView() => _slotContentView?.SceneObject.SetActive(false, "hidden with its content");

    /// <summary>The figure of a colour.</summary>
    public record struct SlotColorToSlotContentView(ItemColor Color, SlotContentSkeletalViewWithHitAffectAnimation ContentView);
}
