using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Starts levels for the rest of the game and tells it how they go.</summary>
public partial class Match3Module(
    Match3SceneLoader sceneLoader,
    ICommonMatch3Config commonMatch3Config,
    IMatch3RewardsBalancePart rewardsBalance,
    IMatch3ExtraMovesBalancePart extraMovesBalance,
    SignalBus signalBus,
    ISaveStateProvider saveStateProvider,
    ISaveEventDispatcher saveEventDispatcher,
    IMatch3Segmentation match3Segmentation,
    ILoseRateProvider loseRateProvider,
    IGameProgressData gameProgressData,
    ISideCharacterQuestsLauncher sideCharacterQuestsLauncher,
    ITokens tokens,
    Lazy<NewBoosters> newBoosters) : IMatch3Module, IInitializable
{
    private readonly Dictionary<LevelComplexity, int> _crystalRewardsByLevelComplexity = [];
    private TextAsset? _cachedLevelAssetForCheat;

    public event Action<ILevelSession>? OnSessionStart;

    public event Action<ILevelSession>? OnSessionFail;

    public event Action<ILevelSession>? OnSessionWin;

    public event Action? OnSessionEnd;

    public event Action? OnLoadSelectorSceneAfterFail;

    public event Action<ILevelSession>? OnSessionContinue;

    public event Action<ILevelSession>? OnSessionDestroy;

    public event Action<ILevelSession>? OnAllTargetsIsReached;

    public event Action<ILevelSession>? OnAfterSessionDestroy;

    public event Action<ILevelSession, IMovePurchaseData>? OnMovesOver;

    public event Action? OnM3SceneLoadComplete;

    public event Action? OnRestartLevel;

    public event Action? OnUserCanPlay;

    public event Action? OnStartExternalLevelByCheat;

    public event Action? OnBeforeStartExternalLevel;

    public event Action? OnLevelSettingsOpen;

    public ILevelData? LastStartedLevelData { get; set; }

    public bool IsFinalBlastWorked { get; set; }

    public ReactiveProperty<ILevelSession?> LevelSession { get; } = new(null);

    public ReactiveProperty<string?> CurrentLevelAssetName { get; } = new(null);

    public string? CurrentLevelId { get; set; }

    public TextAsset? CurrentLevelAsset { get; set; }

    public bool IsActiveChampionsTournament { get; set; }

    public bool IsStartLevelOnMatch3SceneInitializationBlocked { get; set; }

    public int MainLevelProgress { get; set; }

    public float LevelFieldShowDelay { get; set; }

    public bool UseCollectCoinsForceActivationStatus { get; set; }

    public bool IsCollectCoinsForceActivated { get; set; }

    public bool IsPlayerSurrenderInLastLevelSession { get; set; }

    public int LastCrystalsLevelReward { get; set; }

    public bool WasLastLevelFailedByDesignError { get; set; }

    public bool WasLastLevelFailedByUnknownError { get; set; }

    public string LastSessionFailFieldActivityReason { get; set; } = "";

    public bool IsLevelLoadingProcess { get; private set; }

    public bool IsSessionEnded { get; private set; }

    public bool IsAllTargetsReached { get; private set; }

    public bool IsPlaying => LevelSession.Value is not null;

    public int CurrentLevelFails => saveStateProvider.GameProgressSave.GetFailsCountByLevelName(CurrentLevelId);

    /// <summary>Levels outside the player's main way say nothing about how hard it is.</summary>
    public bool ShouldUpdateMatch3Segmentation => !sideCharacterQuestsLauncher.TryGetPlayingQuest(out _) && !IsActiveChampionsTournament;

    public bool CanCollectCoins => UseCollectCoinsForceActivationStatus && !sideCharacterQuestsLauncher.TryGetPlayingQuest(out _)
        ? IsCollectCoinsForceActivated
        : MainLevelProgress >= commonMatch3Config.ProgressUnlockCollectCoins;

    public bool CanGetGuaranteeCrystalsAward => MainLevelProgress > commonMatch3Config.ProgressUnlockCollectCrystals;

    public bool IsMatch3SceneOpened => sceneLoader.IsMatch3SceneOpened;

    public void Initialize()
    {
        _crystalRewardsByLevelComplexity[LevelComplexity.Normal] = rewardsBalance.NormalLevelCrystalsRewardAmount;
        _crystalRewardsByLevelComplexity[LevelComplexity.Hard] = rewardsBalance.HardLevelCrystalsRewardAmount;
        _crystalRewardsByLevelComplexity[LevelComplexity.SuperHard] = rewardsBalance.VeryHardLevelCrystalsRewardAmount;
    }

    public static LevelDesign? GetLevelDesignFromAsset(TextAsset levelAsset) =>
        LevelFile.TryRead(levelAsset.Text, levelAsset.Name, out var design) ? design : null;

    public async ValueTask StartExternalLevel(TextAsset levelAsset, Func<bool>? condition)
    {
        Guarded.Tell(OnBeforeStartExternalLevel);
        ClearSession();
        if (condition is not null)
            await Wait.Until(condition);
        StartLevel(levelAsset.Name, levelAsset);
    }

    public void StartExternalLevelByCheat(TextAsset levelAsset) => StartByCheat(levelAsset).Forget();

    public void RestartLevel(Func<bool>? condition)
    {
        if (CurrentLevelAsset is not { } levelAsset)
        {
            Log.Error("There is no level to start again");
            return;
        }
        Guarded.Tell(OnRestartLevel);
        StartExternalLevel(levelAsset, condition).Forget();
    }

    public void LoadEmptyM3Scene(Action? callback) => LoadScene(callback).Forget();

    public virtual bool IsMatchThreeOpened() => sceneLoader.IsMatchThreeOpened();

    public int GetCrystalRewardByLevelComplexity(LevelComplexity levelComplexity)
    {
        if (_crystalRewardsByLevelComplexity.TryGetValue(levelComplexity, out var reward))
            return reward;
        Log.Error($"#Match3Module#_crystalRewardsByLevelComplexity does not contain key {levelComplexity}");
        return 0;
    }

    public void InvokeSessionStart()
    {
        IsSessionEnded = IsAllTargetsReached = false;
        WasLastLevelFailedByDesignError = WasLastLevelFailedByUnknownError = false;
        IsFinalBlastWorked = IsPlayerSurrenderInLastLevelSession = false;
        LastSessionFailFieldActivityReason = "";
        var session = LevelSession.Value!;
        if (ShouldUpdateMatch3Segmentation)
            match3Segmentation.StartLevel(session.LevelData.LevelId);
        loseRateProvider.StartLevel(session.LevelData.LevelId);
        Guarded.Tell(OnSessionStart, session);
    }

    public void InvokeAllTargetsIsReached()
    {
        // A level is won once, also where a tester wins it while its field still settles.
        if (IsAllTargetsReached)
            return;
        var session = LevelSession.Value!;
        if (ShouldUpdateMatch3Segmentation)
            match3Segmentation.WinLevel(session.LevelData.LevelId);
        IsAllTargetsReached = true;
        saveStateProvider.BoosterSave.DisableFreeBoosters();
        Guarded.Tell(OnAllTargetsIsReached, session);
    }

    public void InvokeSessionEnd()
    {
        IsSessionEnded = true;
        Guarded.Tell(OnSessionEnd);
    }

    public void InvokeSessionWin()
    {
        var session = LevelSession.Value!;
        Guarded.Tell(OnSessionWin, session);
        Guarded.Run(() => signalBus.Fire(new OnSessionWinSignal(session)));
        gameProgressData.CompleteStage();
        saveStateProvider.GameProgressSave.ClearFails();
        ClearSession();
        saveEventDispatcher.FireSaveSignal(SaveTrigger.M3SessionEnd);
        RenewBackupInNextFrame().Forget();
    }

    public void InvokeSessionFail()
    {
        Guarded.Tell(OnSessionFail, LevelSession.Value!);
        if (CurrentLevelId is { } levelId)
            saveStateProvider.GameProgressSave.ModifyFailsCountByLevelName(levelId, 1);
        Log.Info($"#Match3Module# Current level fails count: {CurrentLevelFails}");
        ClearSession();
    }

    public void InvokeMovesOver()
    {
        var session = LevelSession.Value!;
        Guarded.Tell(OnMovesOver, session, extraMovesBalance.GetBalanceItemById(session.ProlongationCount));
    }

    public void InvokeSessionContinue() => Guarded.Tell(OnSessionContinue, LevelSession.Value!);

    public void InvokeUserCanPlay() => Guarded.Tell(OnUserCanPlay);

    public void InvokeLevelSettingsOpen() => Guarded.Tell(OnLevelSettingsOpen);

    public void InvokeLoadSelectorSceneAfterFail() => Guarded.Tell(OnLoadSelectorSceneAfterFail);

    /// <summary>This one has written the save itself.</summary>
    private async ValueTask RenewBackupInNextFrame()
    {
        await Wait.NextUpdate();
        saveStateProvider.RenewBackup();
    }

    private void StartLevel(string levelId, TextAsset levelAsset)
    {
        if (IsLevelLoadingProcess)
        {
            Log.Error("Level loading has already started.");
            return;
        }
        if (LevelSession.Value is { } session)
            session.ProlongationCount = session.Step = 0;
        LoadLevel(levelId, levelAsset).Forget();
    }

    private async ValueTask LoadLevel(string levelId, TextAsset levelAsset)
    {
        IsLevelLoadingProcess = true;
        try
        {
            CurrentLevelAsset = levelAsset;
            CurrentLevelAssetName.Value = levelAsset.Name;
            CurrentLevelId = levelId;
            await sceneLoader.Prepare();
            Guarded.Tell(OnM3SceneLoadComplete);
            IsStartLevelOnMatch3SceneInitializationBlocked = false;
        }
        finally
        {
            // Otherwise one failure would refuse every later level.
            IsLevelLoadingProcess = false;
        }
    }

    private async ValueTask StartByCheat(TextAsset levelAsset)
    {
        _cachedLevelAssetForCheat = levelAsset;
        await sceneLoader.LoadBundles();
        Guarded.Tell(OnStartExternalLevelByCheat);
        CurrentLevelAsset = null;
        CurrentLevelAssetName.Value = null;
        CurrentLevelId = null;
        LoadEmptyM3Scene(() => StartExternalLevel(_cachedLevelAssetForCheat, null).Forget());
    }

    private async ValueTask LoadScene(Action? callback)
    {
        await sceneLoader.Load();
        callback?.Invoke();
    }

    private void ClearSession()
    {
        if (LevelSession.Value is not { } session)
            return;
        Guarded.Tell(OnSessionDestroy, session);
        Guarded.Tell(OnAfterSessionDestroy, session);
        LevelSession.Value = null;
    }
}
