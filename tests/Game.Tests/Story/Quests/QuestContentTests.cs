using Engine.Animation;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.HollinOfUsko.ContentScaling;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Localization.Data;

namespace Game.Tests.Quests;

/// <summary>A quest is written in several places. Whoever appends one finds here what is missing.</summary>
public sealed class QuestContentTests : HostTest
{
    private readonly QuestTree _tree;
    private readonly QuestsDataProvider _data;
    private readonly QuestsResourcesProvider _resources;
    private readonly ContentScalingConfig _stages;
    private readonly Locale _texts;

    public QuestContentTests()
    {
        _tree = Assets.Load<ProtoQuestTree>("quests/built-in-tree")!.LoadData()!;
        _data = Assets.Load<QuestsDataProvider>("quests/data")!;
        _resources = Assets.Load<QuestsResourcesProvider>("quests/resources")!;
        _stages = Assets.Load<ContentScalingConfig>("quests/stages")!;
        _texts = Assets.Load<ProtoLocale>("localization/en")!.LoadData()!;
    }

    [Fact]
    public void EveryQuestIsComplete()
    {
        var pictures = Assets.Load<SceneObject>("quest-book/goal")!.GetComponent<GoalPicture>()!;
        var moves = Assets.Load<SkeletonData>("people/figures/hollin")!;
        foreach (var questId in _tree.QuestTreeVertices.Select(vertex => vertex.Id))
        {
            var name = (QuestId)questId;
            Assert.True(_data.QuestIdToQuestData.TryGetValue(questId, out var data), $"{name} has no data");
            Assert.True(_resources.QuestsReferenceData.IsQuestExist(questId), $"{name} has no view");
            Assert.True(_resources.ChaptersConfig.ChapterDatas.Any(chapter => chapter.IsQuestInChapter(questId)), $"{name} is in no chapter");
            var goals = Assets.Load<QuestViewData>(_resources.GetQuestDataById(questId)!.AssetId)!.GoalDatas;
            Assert.Equal(Enumerable.Range(0, data.Goals.Count), data.Goals.Keys);
            Assert.Equal(data.Goals.Keys, goals.Select(goal => goal.Id));
            foreach (var goal in goals)
            {
                Assert.True(_stages.TryGetStages(questId, goal.Id, out var stages) && stages > 0, $"{name}, goal {goal.Id} takes no level");
                Assert.Equal((data.Goals[goal.Id].ConditionType, data.Goals[goal.Id].StoryPointId), (goal.Condition.GetType(), goal.Condition.StoryPointId));
                if (goal.Condition is IPlayStoryObjectGoalsQuestGoalData)
                    continue;
                Assert.All(new[] { goal.GoalTitle, goal.GoalStartDescription, goal.GoalWellDoneDescription }, key => Assert.Contains(key, _texts.Data.Keys));
                if (goal.Condition.QuestGiverIdProvider is { QuestGiverTypeIdPair: { Type: QuestGiverType.CityObject, Id: var cityObjectId } })
                    Assert.True(pictures.HasPictureOf(cityObjectId), $"{(CityObjectId)cityObjectId} has no picture in content/quest-book/goal-picture.xml");
                Assert.True(goal.StartLevelCharacterId is not null, $"Nobody asks for {name}, goal {goal.Id}");
                Assert.All(goal.EmotionDatas.Values, answer => Assert.NotNull(moves.Find(answer.Emotion)));
                Assert.All(goal.RequiredGoals, required => Assert.InRange(required, 0, goal.Id - 1));
            }
        }
    }

    [Fact]
    public void EveryChapterCanBeShownAndPays()
    {
        var balance = Newtonsoft.Json.JsonConvert.DeserializeObject<ChaptersBalance>(Assets.Load<TextAsset>("chapters/balance")!.Text)!;
        var tokens = Assets.Load<TokensResourcesProvider>("tokens/resources")!;
        foreach (var chapter in _resources.ChaptersConfig.ChapterDatas)
        {
            var view = Assets.Load<ChapterViewData>(_resources.ChaptersConfig.GetChapterViewDataById(chapter.ChapterId)!.AssetId)!;
            Assert.All(new[] { view.ChapterNameLocKey, view.ChapterDescriptionLocKey, view.ChapterSummaryLocKey }, key => Assert.Contains(key, _texts.Data.Keys));
            Assert.True(balance.TryGetChapterRewards(chapter.ChapterId, out var rewards));
            Assert.All(rewards, reward => Assert.True(tokens.GetTokenDataById(reward.TokenId).Icon is not null && reward.Amount > 0));
        }
    }

    [Fact]
    public void EachTokenHasANameOfItsOwn()
    {
        var tokens = Assets.Load<TokensResourcesProvider>("tokens/resources")!;
        var names = tokens.Keys.Select(id => tokens.GetTokenDataById(id).Name).Where(name => name.Length > 0).Select(name => _texts.Data[name]).ToList();
        Assert.Equal(names.Distinct(), names);
    }

    /// <summary>Beyond the last level the first ones come again, which is no way to tell a story.</summary>
    [Fact]
    public void ThereAreLevelsForAllGoals()
    {
        var stages = _data.QuestDataList.Sum(
            quest => quest!.GetAllPlayLevelIdToQuestGoalDatas().Sum(goal => _stages.TryGetStages(quest.QuestId, goal.Key, out var count) ? count : 0));
        var numbers = Assets.Load<LevelPools>("match3/level-pools")!.GetDefaultPool()!.LevelNums;
        Assert.All(Enumerable.Range(1, stages), number => Assert.Contains(number, numbers));
    }
}
