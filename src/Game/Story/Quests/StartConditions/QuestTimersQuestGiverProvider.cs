using Orvat.DeveVudodad.City;
using Orvat.Framework.ContainerExtension;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <inheritdoc/>
public sealed class QuestTimersQuestGiverProvider(
    IQuestsTimersDataProvider timersDataProvider, IQuestsDataController questsDataController, ISaveStateProvider saveStateProvider,
    IAbstractFactory<IQuestGiverIdProvider, IQuestGiverInfo> questGiverFactory) : IQuestTimersQuestGiverProvider
{
    public IReadOnlyList<ITimerQuestGiver> GetTimerQuestGivers(Func<IQuestGiverInfo, SceneObject?> find)
    {
        if (!saveStateProvider.ChampionsTournamentSave.IsActive || !questsDataController.HasQuestAfterLastCompleted(out var next)
            || !timersDataProvider.IsQuestHasTimer(next) || timersDataProvider.GetQuestGiverIdProvider(next) is not { } provider)
            return [];
        var info = questGiverFactory.Create(provider);
        if (find(info)?.GetComponentInChildren<ITimerQuestGiver>() is not { } giver)
        {
            Log.Error($"Nobody can say when quest {next} begins: {info.QuestGiverTypeIdPair} is not there, or shows no time.");
            return [];
        }
        giver.Init(info.QuestGiverTypeIdPair);
        return [giver];
    }
}
