/*
 * Holds a list of icon entries as a data asset and declares the lookup from a goal name, level
 * parameters and colour preset to a sprite. The result may be null, so callers need a case for a
 * goal without an icon.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The icons of goals outside a level.</summary>
public sealed class TargetSpritesConfig : DataAsset
{
    public TargetSpriteData[] Items { get; set; } = [];

    public Sprite? GetSpriteByLevelParameter(string goalName, List<LevelParameter> parameters, PresetColorChipData preset) =>
        throw new NotImplementedException();
}
