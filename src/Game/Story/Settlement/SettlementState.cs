/*
 * Works out what stands in the settlement from the save, which holds the level and the buildings
 * finished in it, and the balance, which lists the upgrades of each level. Initialize has to come
 * first: it checks both and fills a dictionary from building to highest state. After that
 * CompleteBuildingUpgrade writes to save and dictionary together, and TryUpdateLevelState moves on
 * once the level is complete. The lists of finished, unfinished and available buildings are
 * computed at each read and need no refresh, while the dictionary has to be rebuilt after a reset.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>What is built in the settlement, and what can be built next. It neither takes coins nor gives them.</summary>
public sealed class SettlementState(ISaveStateProvider saveStateProvider, ISettlementBalancePart balance)
{
    /// <summary>The highest state of each building that stands.</summary>
    private Dictionary<int, int> _buildingIdToStateId = [];
    /// <summary>
    /// 0 means that no limit was set by hand, and MaxAvailableBuildings then takes the one from the
    /// balance.
    /// </summary>
    private int _customMaxBuildingsCount;

    /// <summary>From now on more or fewer buildings are offered at once.</summary>
    public event Action? OnMaxUpgradableBuildingsCountManuallyChanged;

    public int CurrentSettlementLevel => Save.CurrentLevel;

    /// <summary>
    /// Levels count from 0 in save and balance but from 1 for the player: level 0 is shown as "1".
    /// </summary>
    public string DisplayedSettlementLevel => (CurrentSettlementLevel + 1).ToString(CultureInfo.InvariantCulture);

    /// <summary>The player is owed them because a level was reset.</summary>
    public int TokensToRefund => Save.RefundTokenAmount;

    /// <summary>
    /// The first condition matters where the balance ends: with no upgrades there and nothing built
    /// both counts are 0, and an empty level would pass for a complete one.
    /// </summary>
    public bool IsReadyForLevelUpgrade => LevelUpgrades.Count > 0 && CurrentLevelCompleteBuildings.Count() == LevelUpgrades.Count;

    public ISettlementLevelBalanceItem? CurrentLevelBalance => balance.GetLevelBalanceItemById(CurrentSettlementLevel);

    public IEnumerable<IUpgradeBuildingBalance> CurrentLevelBuildingBalances => LevelUpgrades;

    public IEnumerable<ISettlementBuildingSavesData> CurrentLevelCompleteBuildings => Save.CurrentSettlementLevelBuildings;

    /// <summary>
    /// For a saved building that the balance does not list, FindInLevel gives null, which OfType
    /// drops, so it adds nothing to the progress.
    /// </summary>
    public List<IUpgradeBuildingBalance> CurrentFinishedBuildingsBalances =>
        [.. CurrentLevelCompleteBuildings.Select(FindInLevel).OfType<IUpgradeBuildingBalance>()];

    /// <summary>Also those that are not offered yet.</summary>
    public List<IUpgradeBuildingBalance> CurrentUnfinishedBuildings =>
        [.. LevelUpgrades.Where(upgrade => !CurrentLevelCompleteBuildings.Any(built => upgrade.IsBuildingEqual(built.BuildingId, built.BuildingStateId)))];

    /// <summary>The next step of each building, for as many buildings as may be built at once.</summary>
    public List<IUpgradeBuildingBalance> CurrentAvailableBuildings =>
        [.. CurrentUnfinishedBuildings.DistinctBy(upgrade => upgrade.BuildingId).Take(MaxAvailableBuildings)];

    /// <summary>Buildings that could be begun now.</summary>
    public IEnumerable<int> CurrentActiveBasementsIds =>
        CurrentAvailableBuildings.Where(upgrade => upgrade.BuildingStateId == 0).Select(upgrade => upgrade.BuildingId);

    public int MaxAvailableBuildings => _customMaxBuildingsCount >= 1 ? _customMaxBuildingsCount : balance.MaxAvailableBuildings;

    public float CurrentSettlementMaxProgress => LevelUpgrades.Sum(upgrade => (float)upgrade.ProgressValue);

    public float CurrentSettlementLevelProgress => CurrentFinishedBuildingsBalances.Sum(upgrade => (float)upgrade.ProgressValue);

    public float GetCurrentSettlementLevelProgressNormalized => GetFutureLevelProgressNormalized(0);

    private ISettlementSaveData Save => saveStateProvider.SettlementSave;

    /// <summary>Nothing where the balance ends.</summary>
    private IReadOnlyList<IUpgradeBuildingBalance> LevelUpgrades => CurrentLevelBalance?.UpgradeBuildingBalanceItems ?? [];

    /// <summary>Checks the save against the balance, which may be newer: a level that differs begins anew, and its coins are owed to the player.</summary>
    public void Initialize()
    {
        // The order matters. ValidateSave may lower the level or reset it, and the dictionary is
        // built from that level and its buildings, so it comes last.
        ValidateBalance();
        ValidateSave();
        InitBuildingsDictionary();
    }

    /// <summary>
    /// With 40 points in the level, 10 of them earned and 10 to be added, the result is (10 + 10) /
    /// 40 = 0.5. A level without points gives 0 instead of a division by zero. The result is not
    /// clamped, so a large addition goes above 1.
    /// </summary>
    public float GetFutureLevelProgressNormalized(int additionValue) =>
        CurrentSettlementMaxProgress is var whole and > 0 ? (CurrentSettlementLevelProgress + additionValue) / whole : 0;

    /// <summary>-1 before it was ever built.</summary>
    public int GetBuildingStateId(int buildingId) => _buildingIdToStateId.GetValueOrDefault(buildingId, -1);

    public bool IsBuildingActive(int buildingId) => _buildingIdToStateId.ContainsKey(buildingId);

    public SettlementBuildingData GetBuildingData(int buildingId) => new(buildingId, GetBuildingStateId(buildingId));

    public bool IsAbleToUpgradeBuilding(int buildingId, [NotNullWhen(true)] out IUpgradeBuildingBalance? upgrade)
    {
        upgrade = GetAvailableBuildingsForUpgrade(buildingId);
        return upgrade is not null;
    }

    /// <summary>
    /// Finds one step at most, as CurrentAvailableBuildings keeps the first unfinished step of each
    /// building in the order of the balance. With a limit of 2 and (1, 0), (1, 1), (2, 0), (3, 0)
    /// unfinished, buildings 1 and 2 get their state 0 and building 3 gets null until a place is
    /// free.
    /// </summary>
    public IUpgradeBuildingBalance? GetAvailableBuildingsForUpgrade(int buildingId) =>
        CurrentAvailableBuildings.Find(upgrade => upgrade.BuildingId == buildingId);

    public void UpgradeBuilding(int buildingId, int buildingState)
    {
        // Only upgrades of the current level are found. For others the error is logged, and save
        // and dictionary stay as they were.
        if (FindInLevel(new SettlementBuildingData(buildingId, buildingState)) is { } upgrade)
            CompleteBuildingUpgrade(upgrade);
        else
            Complain($"Unable to find building {buildingId} state {buildingState} at balance level {CurrentLevelBalance}");
    }

    /// <summary>Records what was paid for.</summary>
    public void CompleteBuildingUpgrade(IUpgradeBuildingBalance upgrade)
    {
        Save.CompleteBuildingUpgrade(upgrade.BuildingId, upgrade.BuildingStateId, upgrade.Price);
        AddBuildingToDictionary(CurrentSettlementLevel, _buildingIdToStateId, upgrade);
    }

    /// <summary>Begins the next level if everything of this one is built.</summary>
    public bool TryUpdateLevelState()
    {
        if (!IsReadyForLevelUpgrade)
            return false;
        Save.LevelUp();
        // Has to follow LevelUp, since the hash is taken from the level that is now current. With
        // the hash of the former level the next Initialize would see a changed balance and reset
        // the new level.
        UpdateLevelBalanceHash();
        return true;
    }

    public void ResetRefundTokens() => Save.ResetRefundTokens();

    public void ResetLevelProgress()
    {
        ResetSettlementLevel();
        // ResetSettlementLevel touches only the save, so the dictionary would still name the
        // buildings of the level that was reset.
        InitBuildingsDictionary();
    }

    public void ResetSettlementProgress()
    {
        Save.ResetSettlement();
        InitBuildingsDictionary();
    }

    public void ForceLevelUp()
    {
        Save.LevelUp();
        // The level left behind may be unfinished, yet everything below the current level counts
        // as built, so the dictionary is filled anew from the balance.
        InitBuildingsDictionary();
    }

    public void CheatsAffectSettlementProgress() => InitBuildingsDictionary();

    public void SetupCustomMaxBuildingsCount(int maxCount)
    {
        // A limit below 1 is refused and the former one stays, because 0 is kept for "not set".
        if (maxCount < 1)
        {
            Log.Error("Don't use _customMaxBuildingsCount < 1");
            return;
        }
        _customMaxBuildingsCount = maxCount;
        OnMaxUpgradableBuildingsCountManuallyChanged?.Invoke();
    }

    public void ResetCustomMaxBuildingsCount() => _customMaxBuildingsCount = 0;

    /// <summary>
    /// Where the level has no balance the hash is 0, which IsBalanceChanged reads as "none stored
    /// yet".
    /// </summary>
    public void UpdateLevelBalanceHash() => Save.BalanceHash = CurrentLevelBalance?.GetSignificantHashCode() ?? 0;

    /// <summary>The level begins anew, and the player is owed what it has cost.</summary>
    public void ResetSettlementLevel()
    {
        UpdateLevelBalanceHash();
        Save.ResetLevelByRefund();
    }

    public void InitBuildingsDictionary()
    {
        // Past levels are taken whole from the balance, as a level is left when all of it is
        // built, and only the current one comes from the save. At level 2 that means levels 0 and
        // 1 from the balance, then the saved buildings of level 2. They go in ascending order
        // because each state must follow the one before it.
        _buildingIdToStateId = [];
        for (var level = 0; level < CurrentSettlementLevel; level++)
            AddLevel(level, _buildingIdToStateId);
        foreach (var built in CurrentLevelCompleteBuildings)
            AddBuildingToDictionary(CurrentSettlementLevel, _buildingIdToStateId, built);
    }

    private static void AddBuildingToDictionary(int level, Dictionary<int, int> states, ISettlementBuilding building)
    {
        // States of a building must come as 0, 1, 2 without gaps. A new building enters with 0,
        // and one at 0 may go to 1; a step from 0 to 2, or 0 a second time, is logged and leaves
        // the entry as it was. The level serves only the message.
        var (id, state) = (building.BuildingId, building.BuildingStateId);
        if (states.TryGetValue(id, out var former))
        {
            if (state == former + 1)
                states[id] = state;
            else
                Complain($"При попытке добавить постройку \"{id}\" уровня \"{state}\" в поселение уровня {level}, ранее найден лишь уровень {former}");
        }
        else if (state == 0)
            states.Add(id, 0);
        else
            Complain($"StateId новой постройки должен начинаться с 0. Получено попытке добавить постройку \"{id}\" уровня \"{state}\" из уровня {level}");
    }

    /// <summary>
    /// The exception is logged, not thrown, so callers carry on after it.
    /// </summary>
    private static void Complain(string message) => Log.Exception(new InvalidOperationException(message));

    private void AddLevel(int level, Dictionary<int, int> states)
    {
        foreach (var upgrade in balance.GetLevelBalanceItemById(level)?.UpgradeBuildingBalanceItems ?? [])
            AddBuildingToDictionary(level, states, upgrade);
    }

    /// <summary>Only names in the log what does not follow from what came before.</summary>
    private void ValidateBalance()
    {
        // A dictionary of its own, thrown away afterwards, keeps this trial run through all levels
        // from marking anything as built.
        var states = new Dictionary<int, int>();
        for (var level = 0; level < balance.MaxSettlementLevel; level++)
            AddLevel(level, states);
    }

    private void ValidateSave()
    {
        // With 5 levels a saved 7 becomes 4. The inner Max keeps the upper bound at 0 for an empty
        // balance, since Math.Clamp throws when the upper bound is below the lower. This comes
        // before the hash check, which reads the balance of the current level.
        Save.CurrentLevel = Math.Clamp(Save.CurrentLevel, 0, Math.Max(0, balance.MaxSettlementLevel - 1));
        if (IsBalanceChanged())
            ResetSettlementLevel();
        else if (CurrentLevelCompleteBuildings.FirstOrDefault(built => FindInLevel(built) is null) is { } unknown)
        {
            Complain($"Save doesn't correspond to balance. \" Building {unknown.GetBuildingInfo()} \" at settlement level {CurrentSettlementLevel}. Reset settlement level");
            ResetSettlementLevel();
        }
    }

    private bool IsBalanceChanged()
    {
        // A stored 0 means there is nothing to compare with yet: the present hash is taken over
        // and the level is kept, though ValidateSave still looks up each of its buildings in the
        // balance.
        if (Save.BalanceHash != 0)
            return Save.BalanceHash != (CurrentLevelBalance?.GetSignificantHashCode() ?? 0);
        UpdateLevelBalanceHash();
        return false;
    }

    private IUpgradeBuildingBalance? FindInLevel(ISettlementBuilding building) =>
        LevelUpgrades.FirstOrDefault(upgrade => upgrade.IsBuildingEqual(building.BuildingId, building.BuildingStateId));
}
