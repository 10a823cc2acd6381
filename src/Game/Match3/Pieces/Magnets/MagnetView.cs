/*
 * Shows a magnet's colour with two icons, the current and the previous one, and blends between
 * them. SetColor only swaps the sprites; how the change appears is up to the next call,
 * ShowChange(1) at once, as in setup, or PlayColorChange over time. An idle tween runs beside this
 * and starts itself again.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Shows the colour of a magnet. The magnet moves by itself.</summary>
public sealed class MagnetView : BaseSlotContentView, IColoredView
{
    [Inject] private Content _content = null!;
    [Authored] private IEffect? _destroyingEffect = null;

    /// <summary>In seconds.</summary>
    [Authored] private float _colorChangeDuration = 0.3f;

    [Authored] private IEffect? _colorChangeEffect = null;
    [Authored] private SpriteRenderer _currentColorIcon = null!;
    [Authored] private SpriteRenderer _prevColorIcon = null!;
    [Authored] private SpriteByItemColor[] _spritesByColors = [];
    [Authored] private ITweenSequenceData _idleTweenData = null!;
    [Authored] private Transform _idleTweenTarget = null!;
    private ITweenSequence? _idleTween;
    private BaseSlotContent? _slotContent;
    private Routine? _colorChange;

    public override IEffect? DestroyEffect => _destroyingEffect;

    public Sprite? GetCurrentColorSprite => _currentColorIcon.Sprite;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        _slotContent = slotContent;
        SetColor(info![LevelItemAttributes.COLOR].ItemColor);
        // Share 1 makes the previous icon fully transparent, so a sprite left from before does not
        // show.
        ShowChange(1);
        _idleTween?.Stop();
        PlayIdleTween();
    }

    public void SetColor(ItemColor itemColor)
    {
        // The old sprite is saved before it is replaced. Where SetSpriteColor finds none, the
        // table of this view is searched, and a colour missing there too leaves the icon without a
        // sprite.
        _prevColorIcon.Sprite = _currentColorIcon.Sprite;
        _currentColorIcon.Sprite = SetSpriteColor.FindSprite(_currentColorIcon, itemColor) ?? FindSprite(itemColor);
    }

    public void PlayColorChange(Transform changeColorEffectParent)
    {
        // Nobody sees the field yet.
        if (!IsRunning)
            return;
        if (_colorChangeEffect is not null)
            _content.EmitEffectAndPlay(_colorChangeEffect, changeColorEffectParent);
        // Two fades at once would write the same alpha values in turn, so the running one is
        // stopped first, wherever it has got to.
        _colorChange?.Stop();
        _colorChange = StartRoutine(FadeIcons());
    }

    public override void SetInitialFlipX(bool initialFlipX) => _currentColorIcon.IsFlippedX = _prevColorIcon.IsFlippedX = initialFlipX;

    public override void SetInitialFlipY(bool initialFlipY) => _currentColorIcon.IsFlippedY = _prevColorIcon.IsFlippedY = initialFlipY;

    public override void ShowView() => _currentColorIcon.Enabled = _prevColorIcon.Enabled = true;

    public override void HideView() => _currentColorIcon.Enabled = _prevColorIcon.Enabled = false;

    /// <summary>For as long as the magnet is in play.</summary>
    private void PlayIdleTween()
    {
        // Each tween calls this again when it completes, so the loop ends by itself once the
        // content is no longer active.
        if (_slotContent.OrNone() is { IsActiveContent: true })
            _idleTween = _idleTweenData.CreateTweenSequence(_idleTweenTarget).OnComplete(PlayIdleTween).Play(0);
    }

    private IEnumerator FadeIcons()
    {
        var start = GameTime.Scaled.Now;
        // With a duration of 0 the second share is infinite or not a number; neither is below 1,
        // so the loop ends after one round.
        for (var share = 0f; share < 1; share = (float)(GameTime.Scaled.Now - start) / _colorChangeDuration)
        {
            ShowChange(share);
            yield return null;
        }
        ShowChange(1);
    }

    /// <summary>The new colour covers the old one before that is gone, so the field is never seen through both.</summary>
    private void ShowChange(float share)
    {
        // At share 0.5 the new icon has an alpha of 0.75 and the old one still 0.9375.
        _currentColorIcon.Color = Color.White with { A = 1 - MathF.Pow(1 - share, 2) };
        _prevColorIcon.Color = Color.White with { A = 1 - MathF.Pow(share, 4) };
    }

    private Sprite? FindSprite(ItemColor color)
    {
        foreach (var picture in _spritesByColors)
            if (picture.Color == color)
                return picture.Sprite;
        Log.Error($"#MagnetView# Sprite for color {color} not found");
        return null;
    }
}
