/*
 * Shows a bottle's colour through material properties: a current picture, a next picture and a
 * progress from 0 to 1 between them. Set-up puts a picture in at rest, while a later colour change
 * runs a routine that ends in that same resting state. Both paths stop a running change first and
 * write only places within the shared texture.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A bottle whose next colour rises in it. All pictures lie in one texture and have one shape.</summary>
public sealed class PotionMaterialSlotContentView : MaterialSlotContentView, IColoredView
{
    private const int DEFAULT_CHANGE_COLOR_PROPERTY_VALUE = 0;
    private const int TARGET_CHANGE_COLOR_PROPERTY_VALUE = 1;

    [Authored] private MaterialAnimationData _alternativeHitAffectAnimationData = default;
    [Authored] private string _currentColorTexturePropertyName = "";
    [Authored] private string _nextColorTexturePropertyName = "";
    [Authored] private string _changeColorProgressPropertyName = "";
    [Authored] private List<PotionTextureByColor> _potionTexturesByColor = [];
    [Authored] private float _changeColorDuration = 0;
    private Routine? _colorChange;

    public override void OnSetupByContentInfo(BaseSlotContent slotContent, Slot? slot, SlotContentData? info)
    {
        base.OnSetupByContentInfo(slotContent, slot, info);
        _colorChange?.Stop();
        // Missing info or a missing colour becomes Unknown and is looked up like any other colour.
        // If no picture is found, the properties keep their old values.
        if (GetTextureByColor(info?.parameters.Find(LevelItemAttributes.COLOR)?.ItemColor ?? ItemColor.Unknown) is { } picture)
            ShowAtRest(picture);
    }

    public void SetColor(ItemColor color)
    {
        // Before its set-up, the bottle is told its first colour.
        if (SlotContent?.ParentSlot is null || GetTextureByColor(color) is not { } picture)
            return;
        // A change left running would reach its last step later and put its own picture to rest
        // over this one.
        _colorChange?.Stop();
        // The change is animated only on an active object; an inactive one jumps straight to the
        // end state.
        if (SceneObject.IsActive)
            _colorChange = StartRoutine(ChangeColor(picture));
        else
            ShowAtRest(picture);
    }

    public void OnViewHitAffectAlternative(Action? onComplete)
    {
        PlayAnimationEffect(OnHitAffectEffect);
        Play(_alternativeHitAffectAnimationData, AnimationType.OnHitAffectAnimation, onComplete);
    }

    private IEnumerator ChangeColor(Sprite next)
    {
        Values.Set(_nextColorTexturePropertyName, next.GetPlace());
        Values.Set(_changeColorProgressPropertyName, DEFAULT_CHANGE_COLOR_PROPERTY_VALUE);
        yield return GoTo(_changeColorProgressPropertyName, TARGET_CHANGE_COLOR_PROPERTY_VALUE, _changeColorDuration);
        // Makes the next picture the current one and takes progress back to 0, so another change
        // can start from the same state as this one did.
        ShowAtRest(next);
    }

    private void ShowAtRest(Sprite picture)
    {
        // The renderer must already have a sprite here, since its place is read without a null
        // check.
        Values.Set("_OwnPlace", SpriteRenderer.Sprite!.GetPlace());
        Values.Set(_currentColorTexturePropertyName, picture.GetPlace());
        Values.Set(_changeColorProgressPropertyName, DEFAULT_CHANGE_COLOR_PROPERTY_VALUE);
    }

    private Sprite? GetTextureByColor(ItemColor color)
    {
        // A sprite found by SetSpriteColor wins over the authored list. Find returns a default
        // struct when no entry matches, so its Texture is null and the miss ends in the log below.
        if ((SetSpriteColor.FindSprite(SpriteRenderer, color) ?? _potionTexturesByColor.Find(data => data.Color == color).Texture) is { } texture)
            return texture;
        Log.Exception(new InvalidOperationException($"#{nameof(PotionMaterialSlotContentView)}# Cannot get texture for color {color}!"));
        return null;
    }
}

public readonly record struct PotionTextureByColor(ItemColor Color, Sprite? Texture);
