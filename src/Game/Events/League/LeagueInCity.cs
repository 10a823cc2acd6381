using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using Orvat.HollinOfUsko.Settlement;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Puts up in the city what belongs to the league, and takes it away again.</summary>
public sealed class LeagueInCity(Lazy<ChampionsTournamentTriggersConfig> triggersConfig, IGameProgressData gameProgressData, ICity city, ISettlement settlement)
{
    private ChampionsTournamentTriggersConfig Triggers => triggersConfig.Value;

    /// <param name="isQuestWaiting">Who waits for a quest is shown its place, not that of the league.</param>
    public void Open(bool isQuestWaiting) =>
        Activate(isQuestWaiting ? Triggers.ActiveTriggers.Where(trigger => trigger is not UpdateCameraViewTrigger) : Triggers.ActiveTriggers);

    /// <summary>The place of a league that ran before.</summary>
    public void ShowClosed() => Activate(Triggers.InactiveTriggers);

    public void Close()
    {
        foreach (var trigger in Triggers.ActiveTriggers)
            gameProgressData.ActivatedTriggers.Remove(trigger);
        ShowClosed();
        city.ResetTriggers();
        settlement.UpdateSettlementAreaVisibility();
    }

    private void Activate(IEnumerable<IProgressTrigger> triggers)
    {
        foreach (var trigger in triggers)
            if (!gameProgressData.ActivatedTriggers.Contains(trigger))
                gameProgressData.ActivatedTriggers.Add(trigger);
    }
}
