/*
 * Compares the weight of each content that the level modifies with the weight of the plain chip,
 * and reports the first that isn't greater. Initialize must run first, since the weights and the
 * names of special contents come from its data. The local functions choose the base weight, which
 * depends on whether the level's goals want the content.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>What a level makes more or less welcome to boomerangs is still worth more than a plain chip.</summary>
public sealed class BoomerangTargetWeightModifiersValidator : BaseLevelDesignValidator
{
    [Authored] private BaseSlotContent _simpleChip = null!;
    private BoomerangTargetContentWeightConfig _weights = null!;
    private IMatch3ResourcesProvider _match3ResourcesProvider = null!;
    private IMatch3ItemsProvider _match3ItemsProvider = null!;

    public override void Initialize(IDataProvider dataProvider)
    {
        _weights = dataProvider.GetData<BoomerangTargetContentCommonConfig>()!.PointTargetContentWeightConfig;
        _match3ResourcesProvider = dataProvider.GetData<IMatch3ResourcesProvider>()!;
        _match3ItemsProvider = dataProvider.GetData<IMatch3ItemsProvider>()!;
    }

    public override string[] GetLevelDesignValidationMessages(LevelDesign design)
    {
        var plainName = _simpleChip.SceneObject.Name;
        // The level may modify the plain chip too, so its own modifier belongs to the bar that the
        // others must pass.
        var plainWeight = _weights.GetContentWeight(_simpleChip, isTarget: false) + design.GetContentWeightModifier(plainName);
        var ingredients = _match3ItemsProvider.GetIngredientsChips().ConvertAll(chip => chip.SceneObject.Name);
        var goals = design.goals.Select(goal => _match3ItemsProvider.GetContentByName(goal.prefabName)).OfType<BaseLevelGoal>().ToList();
        // Equal weights are wrong as well. With a plain weight of 3, a base of 2 needs a modifier
        // above 1: 2 + 1 = 3 is reported, 2 + 2 = 4 passes.
        foreach (var modifier in design.BoomerangWeightModifiers)
            if (modifier.ContentName != plainName && plainWeight >= GetBaseWeight(modifier.ContentName) + modifier.WeightModifier)
                return [$"LevelDesign has wrong weight modifier for content {modifier.ContentName}"];
        return [];

        // Water, curtain, cannon and ingredients have weights of their own and are matched by name
        // first; the rest are looked up as target or non-target.
        int GetBaseWeight(string name) =>
            name == _match3ResourcesProvider.UskoWaterName ? _weights.WaterSpreadWeight
            : name == _match3ResourcesProvider.CurtainName ? _weights.HiddenAreaTargetWeight
            : name == _match3ResourcesProvider.UskoCannonName ? _weights.BlasterTargetWeight
            : ingredients.Contains(name) ? _weights.ArtifactPathWeight
            : _weights.GetContentWeight(name, IsTarget(name));

        bool IsTarget(string name)
        {
            if (_match3ItemsProvider.GetContentByName(name) is not { } template)
                return false;
            // A spawner counts as a target when what it spawns is wanted, not when its own name
            // is.
            var wanted = template is IContentSpawner { SpawnedContent: { } spawned } ? spawned.SceneObject.Name : name;
            // The default chip is wanted as soon as there is a colour goal, whichever colour that
            // asks for.
            return wanted == _match3ResourcesProvider.DefaultChip.SceneObject.Name && goals.Exists(goal => goal is ColorCollectionGoal)
                || goals.Exists(goal => goal.GetTargetRelatedContent().Contains(wanted));
        }
    }
}
