using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>What the city is made of.</summary>
public sealed class CityResourcesProvider : DataAsset
{
    [Authored] private CityObjectsConfig _cityObjectsConfig = null!;

    [Authored] private Dictionary<QuestGoalIconId, TemplateReference> _questGiverBubblesByGoalIconId = [];

    /// <summary>Lights the place of whoever asks for something.</summary>
    [Authored] public SceneObject? WishLight { get; private set; }

    /// <summary>Says to newcomers what a bubble means.</summary>
    [Authored] public CutsceneDataStruct WishLesson { get; private set; } = new();

    /// <summary>Whoever has come further has found that out.</summary>
    [Authored] public int LastStageOfWishLesson { get; private set; } = 6;

    /// <summary>Floats over what leads to the league.</summary>
    [Authored] private TemplateReference _tournamentBubbleTemplate = new();

    public SceneObject? TournamentBubbleTemplate => _tournamentBubbleTemplate.Load();

    public IEnumerable<int> AllIds => _cityObjectsConfig.AllIds;

    public bool CheckId(int id) => _cityObjectsConfig.CheckId(id);

    public SceneObject? GetQuestGiverBubbleByGoalIconId(int iconId)
    {
        if (_questGiverBubblesByGoalIconId.TryGetValue((QuestGoalIconId)iconId, out var bubble))
            return bubble.Load();
        Log.Error("CityResourcesProvider. QuestGiverBubble is null.");
        return null;
    }

    public CityObjectConfig GetCityObjectConfigById(int id) => _cityObjectsConfig.GetCityObjectConfigById(id);
}
