using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Data;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Cheats;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets testers lock, unlock and give away boosters, and choose the bonuses of the next level.</summary>
public sealed class Match3ModuleCheatsPart(ICommonMatch3Config config, ITokens tokens) : BaseCheatsPartGeneric<IMatch3Module>
{
    private const string Category = "M3Level/Match3Mediator";
    private const int TokensForUnlocked = 5;

    public ReactiveProperty<bool> IsLevelNameDisplayed { get; } = new(false);

    [Cheat]
    public CheatItem LevelName() => Button(Category, "LevelName", () => IsLevelNameDisplayed.Value = !IsLevelNameDisplayed.Value);

    [Cheat]
    public CheatItem UnlockAndFreeAll() => Button($"{Category}/Boosters", "Unlock and make Free all Boosters", () => ForAll(id =>
    {
        Module.SetBoosterUnlockState(id, true);
        Module.SetBoosterFreeState(id, true);
    }));

    [CheatsGroup($"{Category}/Boosters", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Boosters() =>
    [
        Button("", "Unlock all boosters", () => ForAll(Unlock)),
        Button("", "Lock all boosters", () => ForAll(id => Module.SetBoosterUnlockState(id, false))),
        .. config.BoostersConfigIds.Select(id => Switch(id, Module.IsBoosterUnlocked(id), "Lock", "Unlock", Module.SetBoosterUnlockState)),
        .. config.BoostersConfigIds.Select(id => Switch(id, Module.IsBoosterFree(id), "Make Not Free", "Make Free", Module.SetBoosterFreeState)),
    ];

    [CheatsGroup($"{Category}/StartBombs", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> StartBombs() =>
    [
        .. config.StartBombsConfigs.Select(bombs => Button("", Path.GetFileName(bombs.Id), () => ChangeStartBombs(
            ids => ids.Add(config.BoostersConfigIds.First(id => config.GetBoosterConfig(id) == bombs))))),
        Button("", "ClearBoostersToActivate", () => ChangeStartBombs(ids => ids.Clear())),
    ];

    private CheatItem Switch(int id, bool isOn, string off, string on, Action<int, bool> set) => Button("", $"{(isOn ? off : on)} booster '{id}' ('{(Match3BoosterId)id}')", () =>
    {
        set(id, !isOn);
        ModuleCheats.HideCheatsPanel();
    });

    private void Unlock(int id)
    {
        Module.SetBoosterUnlockState(id, true);
        if (config.GetBoosterConfig(id) is BoosterConfigWithToken booster)
            tokens.CarryOut(tokens.CreateTransaction(booster.TokenId, TokensForUnlocked, "cheats"));
    }

    private void ForAll(Action<int> change)
    {
        foreach (var id in config.BoostersConfigIds)
            change(id);
        ModuleCheats.HideCheatsPanel();
    }

    private void ChangeStartBombs(Action<List<int>> change)
    {
        change(Module.StartBombsConfigIds);
        Log.Info($"#Match3CheatsPart# StartBombsConfigIds[{string.Join(", ", Module.StartBombsConfigIds)}]");
    }
}
