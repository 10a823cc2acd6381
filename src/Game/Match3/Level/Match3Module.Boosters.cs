/*
 * Keeps the flags of boosters in the save behind saveStateProvider, and the amulets picked for a
 * level in a list in memory. The setters write to the save first and raise their event after, so a
 * listener that asks for the state again meets the changed save. The queries about locks and free
 * use go straight to that save.
 */
namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Boosters and amulets.</summary>
public partial class Match3Module
{
    public event Action<int, bool>? OnBoosterUnlockStateChanged;

    public event Action<int, int>? OnBuyBoosterCallback;

    public event Action<int, bool>? OnBoosterFreeStateChanged;

    /// <summary>The amulets chosen for the level.</summary>
    public List<int> StartBombsConfigIds { get; } = [];

    /// <summary>
    /// Only passes the purchase on to listeners; no save is written here.
    /// </summary>
    public void OnBuyBooster(int tokenId, int amount) => OnBuyBoosterCallback?.Invoke(tokenId, amount);

    public void SetBoosterFreeState(int boosterId, bool isFree)
    {
        saveStateProvider.BoosterSave.SetBoosterFree(boosterId, isFree);
        OnBoosterFreeStateChanged?.Invoke(boosterId, isFree);
    }

    public void SetBoosterUnlockState(int boosterId, bool isUnlock)
    {
        saveStateProvider.BoosterSave.SetBoosterUnlocked(boosterId, isUnlock);
        OnBoosterUnlockStateChanged?.Invoke(boosterId, isUnlock);
    }

    public void ClearSelectedAmulets() => StartBombsConfigIds.Clear();

    /// <summary>
    /// The callback runs before the method returns, so a caller that goes on from it isn't held up.
    /// </summary>
    public void UnlockAmuletBoostersByRequirements(Action? onAllUnlockedBoostersShowed) => onAllUnlockedBoostersShowed?.Invoke();

    public void UnlockNoAmuletBoostersByRequirements(Action? onAllUnlockedBoostersShowed) => onAllUnlockedBoostersShowed?.Invoke();

    public bool IsBoosterUnlocked(int boosterId) => saveStateProvider.BoosterSave.IsBoosterUnlocked(boosterId);

    public bool IsBoosterFree(int boosterId) => saveStateProvider.BoosterSave.IsBoosterFree(boosterId);

    public bool IsBoosterUnlimited(int boosterId) => false;

    public bool IsAmuletSelected(int boosterId) => StartBombsConfigIds.Contains(boosterId);

    public void ShowBoostersUnlockPanels()
    {
    }
}
