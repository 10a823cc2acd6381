using Orvat.DeveVudodad.Quests.Data;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>What completes a goal, as content writes it. The class of the record chooses the condition.</summary>
public interface IQuestGoalCompletingConditionData
{
    int StoryPointId { get; }

    IQuestGiverIdProvider? QuestGiverIdProvider { get; }
}

/// <summary>A goal of won levels.</summary>
public interface IPlayLevelQuestGoalCompletingConditionData : IQuestGoalCompletingConditionData;

/// <summary>Joins several goals of the quest.</summary>
public interface IPlayStoryObjectGoalsQuestGoalData : IQuestGoalCompletingConditionData;

/// <summary>A goal that the player never sees as a task.</summary>
public interface IInvisibleForPlayerGoal;

/// <summary>Levels played for somebody at one place of the story.</summary>
public abstract class PlayLevelGoalData(StoryPointId storyPointId) : IPlayLevelQuestGoalCompletingConditionData
{
    public int StoryPointId => (int)storyPointId;

    public abstract IQuestGiverIdProvider? QuestGiverIdProvider { get; }
}

/// <summary>Levels played in the city.</summary>
public sealed class PlayLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.City)
{
    [Authored] private IQuestGiverIdProvider _questGiverProvider = new TemporaryObjectQuestGiverProvider();

    public override IQuestGiverIdProvider QuestGiverIdProvider => _questGiverProvider;
}

/// <summary>Completed with all goals of one place of the story.</summary>
public sealed class CompleteStoryObjectGoalsData : IQuestGoalCompletingConditionData, IInvisibleForPlayerGoal
{
    [Authored] private StoryPointId _storyObjectId = default;
    [Authored] private CityObjectQuestGiverProvider _cityObjectQuestGiverProvider = new();

    public int StoryPointId => (int)Data.StoryPointId.City;

    public IQuestGiverIdProvider QuestGiverIdProvider => _cityObjectQuestGiverProvider;

    public int StoryObjectId => (int)_storyObjectId;
}

public sealed class PlayStoryObjectGoalsQuestGoalData : IPlayStoryObjectGoalsQuestGoalData, IInvisibleForPlayerGoal
{
    [Authored] private StoryPointId _storyPointId = default;
    [Authored] private List<int> _golasForComplete = [];

    public int StoryPointId => (int)_storyPointId;

    public IQuestGiverIdProvider? QuestGiverIdProvider => null;

    public IReadOnlyList<int> GoalsForComplete => _golasForComplete;
}

public sealed class PlayAirplaneLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.Airplane)
{
    [Authored] private IQuestGiverIdProvider? _airplaneObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _airplaneObjectQuestGiverProvider;
}

public sealed class PlayMoonCaveLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.MoonCave)
{
    [Authored] private IQuestGiverIdProvider? _moonCaveObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _moonCaveObjectQuestGiverProvider;
}

public sealed class PlaySkyCityLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.SkyCity)
{
    [Authored] private IQuestGiverIdProvider? _skyCityObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _skyCityObjectQuestGiverProvider;
}

public sealed class PlayVolcanoLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.Volcano)
{
    [Authored] private IQuestGiverIdProvider? _volcanoObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _volcanoObjectQuestGiverProvider;
}

public sealed class PlayCenoteLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.Cenote)
{
    [Authored] private IQuestGiverIdProvider? _cenoteObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _cenoteObjectQuestGiverProvider;
}

public sealed class PlayJadeLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.Jade)
{
    [Authored] private IQuestGiverIdProvider? _jadeObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _jadeObjectQuestGiverProvider;
}

public sealed class PlayForestLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.Forest)
{
    [Authored] private IQuestGiverIdProvider? _forestObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _forestObjectQuestGiverProvider;
}

public sealed class PlayDesertLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.Desert)
{
    [Authored] private IQuestGiverIdProvider? _desertObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _desertObjectQuestGiverProvider;
}

public sealed class PlayAircraftLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.Aircraft)
{
    [Authored] private IQuestGiverIdProvider? _aircraftObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _aircraftObjectQuestGiverProvider;
}

public sealed class PlayIceMountainLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.IceMountain)
{
    [Authored] private IQuestGiverIdProvider? _iceMountainObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _iceMountainObjectQuestGiverProvider;
}

public sealed class PlayCatacombsLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.Catacombs)
{
    [Authored] private IQuestGiverIdProvider? _catacombsObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _catacombsObjectQuestGiverProvider;
}

public sealed class PlayCultCaveLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.CultCave)
{
    // Its first letter is Cyrillic, and stays so: written content has it.
    [Authored] private IQuestGiverIdProvider? _сultCaveObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _сultCaveObjectQuestGiverProvider;
}

public sealed class PlayGreenHouseLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.GreenHouse)
{
    [Authored] private IQuestGiverIdProvider? _greenHouseObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _greenHouseObjectQuestGiverProvider;
}

public sealed class PlayWoodLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.Wood)
{
    [Authored] private IQuestGiverIdProvider? _woodObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _woodObjectQuestGiverProvider;
}

public sealed class PlayHowlingCityLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.HowlingCity)
{
    [Authored] private IQuestGiverIdProvider? _howlingCityObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _howlingCityObjectQuestGiverProvider;
}

public sealed class PlayWaterTownLevelQuestGoalData() : PlayLevelGoalData(Data.StoryPointId.WaterTown)
{
    [Authored] private IQuestGiverIdProvider? _waterTownObjectQuestGiverProvider = null;

    public override IQuestGiverIdProvider? QuestGiverIdProvider => _waterTownObjectQuestGiverProvider;
}
