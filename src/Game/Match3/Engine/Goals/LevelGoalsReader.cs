namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Reads what a level asks for, whether it is played or only talked about.</summary>
public static class LevelGoalsReader
{
    public static ILevelGoal[] Read(LevelDesign design, IContentConfig contentConfig, string generatorName)
    {
        var goals = new List<ILevelGoal>();
        foreach (var info in design.goals)
        {
            if (contentConfig.TryGetItemByNameWithoutInstance<BaseLevelGoal>(info.prefabName, out var template))
                goals.AddRange(template.GetLevelGoals(info, design, contentConfig, generatorName));
            else
                Log.Error($"Failed to load goal content for level goal: {info.prefabName}");
        }
        return [.. goals];
    }
}
