using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>Some generator brings each pattern. The first is everybody's.</summary>
public sealed class UselessGeneratorsValidator : BaseLevelDesignValidator
{
    private IMatch3ResourcesProvider _match3ResourcesProvider = null!;

    public override void Initialize(IDataProvider dataProvider) => _match3ResourcesProvider = dataProvider.GetData<IMatch3ResourcesProvider>()!;

    public override string[]? GetLevelDesignValidationMessages(LevelDesign design)
    {
        var used = new HashSet<int> { 0 };
        foreach (var slot in design.slots)
            if (slot.GetSlotContent(_match3ResourcesProvider.DefaultGenerator.SceneObject.Name)?.TryGetId(out var id) == true)
                used.Add(id);
        return design.GetAllGeneratorPatterns().All(pattern => used.Contains(pattern.PatternId))
            ? null
            : ["LevelDesign contains useless generator pattern"];
    }
}
