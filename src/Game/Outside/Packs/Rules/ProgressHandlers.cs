using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Quests;
using R3;

namespace Orvat.HollinOfUsko.Bundles.Impl;

/// <summary>Tells of quests as they complete.</summary>
public sealed class QuestsHandler(BundlesModule bundlesModule, IQuestsDataController quests) : IInitializable, IDisposable
{
    public void Initialize()
    {
        foreach (var quest in quests.CompletedQuests.ToList())
            bundlesModule.QuestComplete(quest);
        quests.OnQuestCompleted += bundlesModule.QuestComplete;
    }

    public void Dispose() => quests.OnQuestCompleted -= bundlesModule.QuestComplete;
}

/// <summary>Tells how many levels are won.</summary>
public sealed class MainGameStageHandler(BundlesModule bundlesModule, ILevelsChart levelsChart) : IInitializable, IDisposable
{
    private IDisposable? _subscription;

    public void Initialize() => _subscription = levelsChart.MainGameStage.Subscribe(bundlesModule.CheckBundlesForM3Stage);

    public void Dispose() => _subscription?.Dispose();
}
