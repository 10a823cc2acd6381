using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.LiveOps.Impl;

/// <summary>Takes testers to any moment of a run.</summary>
public sealed class LavaQuestCheats(ISaveStateProvider saveStateProvider, ILiveOpsActionLauncher launcher) : BaseCheatsPartGeneric<ILavaQuest>
{
    public const int SECONDS_31_MIN_BEFORE_END = 1860;
    public const int SECONDS_29_MIN_LAVAQUEST_MODEL = 1740;
    public const int SECONDS_1_MIN_BEFORE_END = 60;

    private const string Category = "Events/LavaQuest";

    private ILavaQuestSave Save => saveStateProvider.LavaQuestSave;

    private LavaQuestAction? Action => launcher.GetSortedByShowPriorityActions().OfType<LavaQuestAction>().FirstOrDefault();

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button(Category, "Progress++", () => AddProgress(1)),
        Button(Category, "Progress--", () => AddProgress(-1)),
        Button(Category, "Reset cooldown", () => SetCooldown(0, "reset")),
        Button(Category, "Set cooldown 1 min", SetShortCooldown),
        Button(Category, "Set timer 31 min before end", () => SetTimers(SECONDS_31_MIN_BEFORE_END)),
        Button(Category, "LavaQuest + action timers: 29 min to event end", SetEnd),
        Button(Category, "Log Target Bots Rest", LogRest),
    ];

    [CheatsGroup($"{Category}/Set Target Bots Rest", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Rests()
    {
        for (var rest = 0; rest <= Module.MaxTargetBotsRest && Module.MaxTargetBotsRest > 0; rest++)
        {
            var chosen = rest;
            yield return Button("", $"{chosen}", () =>
            {
                Save.TargetBotsRest = chosen;
                LogRest();
            });
        }
    }

    private void AddProgress(int levels)
    {
        Save.Progress = Math.Clamp(Save.Progress + levels, 0, Module.MaxLevel);
        Log.Info($"#LavaQuestCheats# Progress = {Save.Progress}");
    }

    private void SetShortCooldown()
    {
        SetCooldown(Device.UtcNow.AddMinutes(1).Ticks, "set to 1 min");
        Save.IsStarted = false;
    }

    private void SetCooldown(long endTicks, string told)
    {
        Save.CooldownEndTicks = endTicks;
        Log.Info($"#LavaQuestCheats# Cooldown {told}");
    }

    private void SetEnd()
    {
        Module.SetEventEndTicksForCheat(Device.UtcNow.AddSeconds(SECONDS_29_MIN_LAVAQUEST_MODEL).Ticks);
        SetTimers(SECONDS_29_MIN_LAVAQUEST_MODEL);
    }

    private void SetTimers(int secondsLeft)
    {
        if (Action is not { } action)
        {
            Log.Warning("#LavaQuestCheats# LavaQuest action is not launched");
            return;
        }
        action.EarlyFinishTimer?.Set(SECONDS_1_MIN_BEFORE_END);
        action.Timer.Set(secondsLeft);
        Log.Info($"#LavaQuestCheats# Timer set to {secondsLeft / 60} min before end");
    }

    private void LogRest() => Log.Info($"#LavaQuestCheats# TargetBotsRest = {Save.TargetBotsRest}");
}
