/*
 * Forms the contract between level play and the rest of the game. Other code starts or restarts
 * levels through it, follows them through events and reactive properties, and reads or changes
 * booster states by booster id. The Invoke methods let code outside the module report a step of
 * the session, since an event can be raised only by the type that implements it. Much of the state
 * is settable from outside, so a change here can reach callers far from the match-3 scene.
 */
using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.Match3;

/// <summary>Starts levels and tells how they went.</summary>
public interface IMatch3Module : IModule
{
    event Action<ILevelSession> OnSessionStart;

    event Action<ILevelSession> OnSessionFail;

    event Action<ILevelSession> OnSessionWin;

    event Action OnSessionEnd;

    event Action OnLoadSelectorSceneAfterFail;

    event Action<int, bool> OnBoosterUnlockStateChanged;

    event Action<ILevelSession> OnSessionContinue;

    event Action<ILevelSession> OnSessionDestroy;

    event Action<ILevelSession> OnAllTargetsIsReached;

    event Action<ILevelSession> OnAfterSessionDestroy;

    /// <summary>
    /// Hands over an offer for more moves along with the session.
    /// </summary>
    event Action<ILevelSession, IMovePurchaseData> OnMovesOver;

    event Action OnM3SceneLoadComplete;

    event Action OnRestartLevel;

    event Action<int, int> OnBuyBoosterCallback;

    event Action OnUserCanPlay;

    event Action OnStartExternalLevelByCheat;

    event Action OnBeforeStartExternalLevel;

    event Action OnLevelSettingsOpen;

    /// <summary>Kept after the session ends.</summary>
    ILevelData? LastStartedLevelData { get; set; }

    bool IsFinalBlastWorked { get; set; }

    /// <summary>Empty between sessions.</summary>
    ReactiveProperty<ILevelSession?> LevelSession { get; }

    bool IsPlaying { get; }

    /// <summary>Keeps a freshly loaded match-3 scene from starting a level on its own.</summary>
    bool IsStartLevelOnMatch3SceneInitializationBlocked { get; set; }

    int MainLevelProgress { get; set; }

    /// <summary>
    /// Null is a valid value here too, and a new subscriber is given the current one immediately.
    /// </summary>
    ReactiveProperty<string?> CurrentLevelAssetName { get; }

    string? CurrentLevelId { get; set; }

    TextAsset? CurrentLevelAsset { get; set; }

    int CurrentLevelFails { get; }

    bool CanCollectCoins { get; }

    bool IsSessionEnded { get; }

    bool IsAllTargetsReached { get; }

    bool IsPlayerSurrenderInLastLevelSession { get; set; }

    int LastCrystalsLevelReward { get; }

    bool WasLastLevelFailedByDesignError { get; set; }

    bool WasLastLevelFailedByUnknownError { get; set; }

    /// <summary>What still moved on the field when the last session failed.</summary>
    string LastSessionFailFieldActivityReason { get; set; }

    bool CanGetGuaranteeCrystalsAward { get; }

    /// <summary>In seconds.</summary>
    float LevelFieldShowDelay { get; set; }

    bool UseCollectCoinsForceActivationStatus { get; set; }

    bool IsCollectCoinsForceActivated { get; set; }

    bool IsMatch3SceneOpened { get; }

    bool IsLevelLoadingProcess { get; }

    List<int> StartBombsConfigIds { get; }

    bool IsActiveChampionsTournament { get; set; }

    /// <summary>
    /// Await the returned task once at most, as a ValueTask requires. The condition may be null.
    /// </summary>
    ValueTask StartExternalLevel(TextAsset levelAsset, Func<bool>? condition);

    /// <summary>
    /// Returns nothing to await, unlike StartExternalLevel, so a caller cannot wait for the level
    /// through this call.
    /// </summary>
    void StartExternalLevelByCheat(TextAsset levelAsset);

    void RestartLevel(Func<bool>? condition);

    void OnBuyBooster(int tokenId, int amount);

    void SetBoosterFreeState(int boosterId, bool isFree);

    /// <summary>Makes the next use of a booster free, whenever that is.</summary>
    void GiveBoosterOnce(int boosterId);

    /// <summary>A free booster was used. It may have been free for this once.</summary>
    void OnFreeBoosterUsed(int boosterId);

    void SetBoosterUnlockState(int boosterId, bool isUnlock);

    void ClearSelectedAmulets();

    /// <summary>
    /// The callback may be null; the same holds for the counterpart for boosters that are no
    /// amulets.
    /// </summary>
    void UnlockAmuletBoostersByRequirements(Action? onAllUnlockedBoostersShowed);

    void UnlockNoAmuletBoostersByRequirements(Action? onAllUnlockedBoostersShowed);

    int GetCrystalRewardByLevelComplexity(LevelComplexity levelComplexity);

    bool IsBoosterUnlocked(int boosterId);

    bool IsBoosterFree(int boosterId);

    bool IsBoosterUnlimited(int boosterId);

    bool IsAmuletSelected(int boosterId);

    bool IsMatchThreeOpened();

    /// <summary>The player reads of a new booster, or is about to.</summary>
    bool IsPresentingBoosters { get; }

    void ShowBoostersUnlockPanels();

    /// <summary>
    /// Takes no arguments although OnMovesOver carries a session and an offer, so the implementer
    /// has to supply both itself.
    /// </summary>
    void InvokeMovesOver();

    void InvokeSessionStart();

    void InvokeSessionFail();

    void InvokeSessionWin();

    void InvokeSessionEnd();

    void InvokeSessionContinue();

    void InvokeUserCanPlay();

    void InvokeLevelSettingsOpen();

    void InvokeLoadSelectorSceneAfterFail();

    void InvokeAllTargetsIsReached();

    /// <summary>
    /// Completion is reported through the callback, which may be null, and not through a task.
    /// </summary>
    void LoadEmptyM3Scene(Action? callback);
}
