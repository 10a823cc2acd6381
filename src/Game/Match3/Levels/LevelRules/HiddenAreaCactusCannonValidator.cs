using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>Cannons and curtains never wait for the same chips, nor for those that a cactus gives, nor for yellow ones.</summary>
public sealed class HiddenAreaCactusCannonValidator : BaseLevelDesignValidator
{
    [Authored] private BaseBlock _cannon = null!;
    [Authored] private UskoCactus _cactus = null!;
    [Authored] private Curtain _curtain = null!;

    /// <summary>That of a cactus.</summary>
    [Authored] private ItemColor _forbiddenColor = ItemColor.Purple;

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[] GetLevelDesignValidationMessages(LevelDesign design)
    {
        var contents = design.slots.SelectMany(slot => slot.content).ToList();
        var hasCactus = contents.Exists(content => content.name == _cactus.SceneObject.Name);
        var cannons = contents.Where(content => content.name == _cannon.SceneObject.Name)
            .Select(content => content.parameters.Find(LevelItemAttributes.COLOR)?.ItemColor ?? ItemColor.Unknown).ToList();
        var curtains = design.hiddenAreas.Where(area => area.IsCurtain(_curtain)).Select(area => area.TargetColor);
        return [.. cannons.SelectMany(CheckCannon), .. curtains.SelectMany(CheckCurtain)];

        IEnumerable<string> CheckCannon(ItemColor color)
        {
            if (hasCactus && color == _forbiddenColor)
                yield return "LevelDesign has purple Cannon and cactus both. It is forbidden!";
            else if (color == ItemColor.Yellow)
                yield return "LevelDesign has Cannon with yellow color. It is forbidden!";
        }

        IEnumerable<string> CheckCurtain(ItemColor color)
        {
            if (color == ItemColor.Yellow)
                yield return "LevelDesign has Curtain with yellow color. It is forbidden!";
            if (cannons.Contains(color))
                yield return "LevelDesign has Curtain and cannon with the same colors both. It is forbidden!";
            if (hasCactus && color == _forbiddenColor)
                yield return "LevelDesign has purple Curtain and cactus both. It is forbidden!";
        }
    }
}
