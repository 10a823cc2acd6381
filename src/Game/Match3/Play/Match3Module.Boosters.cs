using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Boosters and amulets.</summary>
public partial class Match3Module
{
    public event Action<int, bool>? OnBoosterUnlockStateChanged;

    public event Action<int, int>? OnBuyBoosterCallback;

    public event Action<int, bool>? OnBoosterFreeStateChanged;

    public bool IsPresentingBoosters => newBoosters.Value.ArePresented;

    /// <summary>The amulets chosen for the level.</summary>
    public List<int> StartBombsConfigIds { get; } = [];

    public void OnBuyBooster(int tokenId, int amount)
    {
        foreach (var boosterId in commonMatch3Config.BoostersConfigIds)
        {
            if (commonMatch3Config.GetBoosterConfig(boosterId) is not BoosterConfigWithToken config || config.TokenId != tokenId)
                continue;
            if (!StartBombsConfigIds.Contains(boosterId))
                StartBombsConfigIds.Add(boosterId);
            Guarded.Tell(OnBuyBoosterCallback, boosterId, amount);
            return;
        }
    }

    public void SetBoosterFreeState(int boosterId, bool isFree)
    {
        saveStateProvider.BoosterSave.SetBoosterFree(boosterId, isFree);
        Guarded.Tell(OnBoosterFreeStateChanged, boosterId, isFree);
    }

    public void GiveBoosterOnce(int boosterId) => SetBoosterFreeOnce(boosterId, true);

    public void OnFreeBoosterUsed(int boosterId) => SetBoosterFreeOnce(boosterId, false);

    public void SetBoosterUnlockState(int boosterId, bool isUnlock)
    {
        saveStateProvider.BoosterSave.SetBoosterUnlocked(boosterId, isUnlock);
        Guarded.Tell(OnBoosterUnlockStateChanged, boosterId, isUnlock);
    }

    public void ClearSelectedAmulets() => StartBombsConfigIds.Clear();

    public void UnlockAmuletBoostersByRequirements(Action? onAllUnlockedBoostersShowed) =>
        newBoosters.Value.Unlock(config => config is AmuletConfig, onAllUnlockedBoostersShowed);

    public void UnlockNoAmuletBoostersByRequirements(Action? onAllUnlockedBoostersShowed) =>
        newBoosters.Value.Unlock(config => config is not AmuletConfig, onAllUnlockedBoostersShowed);

    public bool IsBoosterUnlocked(int boosterId) => saveStateProvider.BoosterSave.IsBoosterUnlocked(boosterId);

    public bool IsBoosterFree(int boosterId) => saveStateProvider.BoosterSave.IsBoosterFree(boosterId);

    public bool IsBoosterUnlimited(int boosterId) =>
        commonMatch3Config.GetBoosterConfig(boosterId) is AmuletConfig amulet && tokens.IsTokenExistAndPositiveAmount(amulet.UnlimTokenId);

    public bool IsAmuletSelected(int boosterId) => StartBombsConfigIds.Contains(boosterId);

    public void ShowBoostersUnlockPanels() => newBoosters.Value.Present();

    private void SetBoosterFreeOnce(int boosterId, bool isFree)
    {
        var save = saveStateProvider.BoosterSave;
        if (save.IsBoosterFreeOnce(boosterId) == isFree)
            return;
        save.SetBoosterFreeOnce(boosterId, isFree);
        Guarded.Tell(OnBoosterFreeStateChanged, boosterId, IsBoosterFree(boosterId));
    }
}
