using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Has a view for each colour and shows that of its own.</summary>
public class ColoredSlotContentView : BaseSlotContentView, IColoredView
{
    [Authored] private List<SlotColorToSlotContentView> _slotColorToViews = [];
    private BaseSlotContentView? _slotContentView;
    private BaseSlotContent? _slotContent;
    private bool _isShowed = true;

    public ItemColor Color { get; private set; }

    public IReadOnlyList<SlotColorToSlotContentView> SlotColorToViews => _slotColorToViews;

    public override IEffect? DestroyEffect => _slotContentView?.DestroyEffect;

    public override int LayersCount => _slotContentView?.LayersCount ?? 0;

    /// <summary>What moves on the field while its content is paused is only its end and its layers.</summary>
    private BaseSlotContentView? MovingView => _slotContent is { IsAnimationPaused.Value: true } ? null : _slotContentView;

    /// <summary>While the view is hidden, the colour waits until it is shown again.</summary>
    public void SetColor(ItemColor itemColor)
    {
        Color = itemColor;
        if (_isShowed)
            ShowColor();
    }

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        _slotContent = slotContent;
        SetColor(info?.parameters.Find(LevelItemAttributes.COLOR)?.ItemColor ?? ItemColor.Unknown);
        _slotContentView?.OnSetupByContentInfo(slotContent, slot, info);
    }

    public override void OnViewCreate(Action? onComplete) => _slotContentView?.OnViewCreate(onComplete);

    public override void OnViewKill()
    {
    }

    public override void OnViewIdle(Action? onComplete) => _slotContentView?.OnViewIdle(onComplete);

    public override void OnViewClick(Action? onComplete) => MovingView?.OnViewClick(onComplete);

    public override void OnViewHit(Action? onComplete) => MovingView?.OnViewHit(onComplete);

    public override void OnViewHit(float forceDuration, Action? onComplete) => MovingView?.OnViewHit(forceDuration, onComplete);

    public override void OnViewDestroy(Action? onComplete) => _slotContentView?.OnViewDestroy(onComplete);

    public override void OnViewGlitting(Action? onComplete) => MovingView?.OnViewGlitting(onComplete);

    public override bool IsAnimationPlayed(AnimationType animationType) => _slotContentView?.IsAnimationPlayed(animationType) == true;

    public override void OnViewHintIdle(Action? onComplete, bool isLoop = false) => MovingView?.OnViewHintIdle(onComplete, isLoop);

    public override void OnViewHitAffect(Action? onComplete) => MovingView?.OnViewHitAffect(onComplete);

    public override void OnViewIdleActivity(Action? onComplete) => MovingView?.OnViewIdleActivity(onComplete);

    public override void OnViewTurnOff() => _slotContentView?.OnViewTurnOff();

    public override void OnViewTurnOn() => _slotContentView?.OnViewTurnOn();

    public override void PlayAnimationByType(AnimationType animationType, Action? onComplete) =>
        MovingView?.PlayAnimationByType(animationType, onComplete);

    public override void OnChangeLayer(int layer) => _slotContentView?.OnChangeLayer(layer);

    public override float GetHintAnimationDuration() => _slotContentView?.GetHintAnimationDuration() ?? 0;

    public override void SetInitialFlipX(bool initialFlipX) => _slotContentView?.SetInitialFlipX(initialFlipX);

    public override void SetInitialFlipY(bool initialFlipY) => _slotContentView?.SetInitialFlipY(initialFlipY);

    public override void ShowView()
    {
        if (!_isShowed)
        {
            _isShowed = true;
            ShowColor();
        }
        _slotContentView?.SetActive(true);
    }

    public override void HideView()
    {
        _isShowed = false;
        _slotContentView?.SetActive(false);
    }

    private void ShowColor()
    {
        foreach (var entry in _slotColorToViews)
            entry.ContentView.SetActive(false);
        var view = _slotColorToViews.Find(entry => entry.Color == Color).ContentView;
        if (view is null)
        {
            Log.Error($"Trying to choose not existing color {Color} {SceneObject.Name}");
            return;
        }
        view.SetActive(true);
        _slotContentView = view;
        view.OnViewCreate(null);
    }
}

/// <summary>The view for a colour.</summary>
public record struct SlotColorToSlotContentView(ItemColor Color, BaseSlotContentView ContentView);
