/*
 * Binds two abstract factories that turn authored quest content into running objects, chosen by
 * the type of the data: condition data becomes the condition that completes a goal, and a giver
 * provider becomes the info on who gives it. Goal asks the first factory for its condition in its
 * constructor. The same container is handed back, so that calls can be chained.
 */
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.ContainerExtension;

namespace Orvat.DeveVudodad.Quests;

public static class QuestGoalsBindings
{
    /// <summary>Binds what makes goals' conditions and givers from what content says of them.</summary>
    public static Container BindQuestGoals(this Container container)
    {
        var conditions = container.BindAbstractFactory<IQuestGoalCompletingConditionData, IQuestGoalCompletingCondition>();
        // The data's type alone picks the condition, so a new kind of condition data needs a pair
        // of its own here.
        conditions.To<CompleteStoryObjectGoalsData, CompleteStoryObjectGoals>();
        conditions.To<PlayStoryObjectGoalsQuestGoalData, PlayStoryObjectGoalsQuestGoal>();
        conditions.To<PlayLevelQuestGoalData, PlayLevelQuestGoal>();
        // The kinds of level differ only in their data: each of them is played through the same
        // PlayLevelQuestGoal as the plain one above.
        conditions.To<PlayAirplaneLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayMoonCaveLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlaySkyCityLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayVolcanoLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayCenoteLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayJadeLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayForestLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayDesertLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayAircraftLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayIceMountainLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayCatacombsLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayCultCaveLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayGreenHouseLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayWoodLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayHowlingCityLevelQuestGoalData, PlayLevelQuestGoal>();
        conditions.To<PlayWaterTownLevelQuestGoalData, PlayLevelQuestGoal>();

        var givers = container.BindAbstractFactory<IQuestGiverIdProvider, IQuestGiverInfo>();
        givers.To<CharacterQuestGiverProvider, CharacterQuestGiverInfo>();
        givers.To<CityObjectQuestGiverProvider, CityObjectQuestGiverInfo>();
        // Unlike the two givers above, this one is made by a factory of its own.
        givers.To<TemporaryObjectQuestGiverProvider, TemporaryObjectQuestGiverInfo>().ToFactory<TemporaryObjectQuestGiverFactory>();
        return container;
    }
}
