using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>The speech bubble of a <see cref="BubbleHint"/>.</summary>
public class BubbleHintComponent : Component
{
    [Authored] private Text? _hintText = null;
    [Authored] private Image? _bubbleImage = null;
    [Authored] private LocalizationText? _hintLocalizationTextComponent = null;
    [Authored] private TweenView? _bubbleTweenView = null;

    /// <summary>Whether the bubble must be laid out anew each time it appears.</summary>
    [Authored] private bool _isNeedUpdateLayout = false;
    [Authored] private LayoutGroup? _layoutGroup = null;

    public TweenView? BubbleTweenView => _bubbleTweenView;

    protected bool HasText => _hintText is not null;

    /// <param name="isShowSingleReward">Whether a single reward is worth showing.</param>
    public virtual void Init(IDataProvider? dataProvider, bool isShowSingleReward)
    {
    }

    public virtual void SetHintText(string text)
    {
        if (_hintText is not null)
            _hintText.Value = text;
    }

    public void SetBubbleImage(Sprite image)
    {
        if (_bubbleImage is not null)
            _bubbleImage.Sprite = image;
    }

    public virtual void SetHintTextLocaleKey(string key)
    {
        // What was never seen takes it when it wakes.
        _hintLocalizationTextComponent?.SetLocaleKey(key);
        _hintLocalizationTextComponent?.UpdateLocaleKey(key);
    }

    public void SetHintAlignment(TextAlignment alignment)
    {
        if (_hintText is not null)
            _hintText.Alignment = alignment;
    }

    protected override void OnEnable()
    {
        if (_isNeedUpdateLayout && _layoutGroup is not null)
            Layout.MarkForRebuild((RectTransform)_layoutGroup.Transform);
    }
}
