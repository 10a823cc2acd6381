/*
 * Carries a level from its choice to its end. SetLevelSession picks the level and
 * CreateSessionInfo then builds the session info from the selected design and balance;
 * StartLevelWithDesignInstance does both for a given design. Two objects describe the running
 * level: the session info with the field's rule, and the level session published by the module.
 * SyncGoals and SubscribeToCounters link them. FailLevel and InvokeCheatsCompleteScenario finish
 * the level by setting the rule's mode, and Dispose cuts the links.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Starts, pauses and ends one level. Its other half, the scene's events, tells everyone what happens on the field.</summary>
public abstract partial class BaseMatch3SceneSubmodule(
    IMatch3ResourcesProvider match3ResourcesProvider,
    ICommonMatch3Config commonMatch3Config,
    IMatch3SessionInfoModule sessionInfoModule,
    IContentConfig contentConfig,
    SignalBus signalBus,
    IMatch3Module match3Module,
    ILevelsBalanceProvider levelsBalanceProvider) : IMatch3Scene, IModule, IInitializable, IDisposable
{
    [Inject] private IAssets _assets = null!;
    private MatchThreeSettings? _m3Settings;
    private ItemColor? _resourcedColorChip;
    /// <summary>
    /// Holds the links made by SubscribeToCounters until the field is removed, the scene is
    /// disposed or new links replace them.
    /// </summary>
    private CompositeDisposable? _sessionSubscriber;

    /// <summary>The field has not come to rest since the player's last move.</summary>
    private bool _isWaitingForIdleField;

    protected Dictionary<string, LevelData> LevelDataMap { get; } = [];

    public LevelDesign? CurrentSelectedDesign { get; set; }

    public string? CurrentSelectedDesignName { get; set; }

    /// <summary>
    /// CreateSessionInfo needs this and CurrentSelectedDesign; while either is null it makes
    /// nothing.
    /// </summary>
    public LevelBalance? CurrentSelectedLevelBalance { get; set; }

    public bool IsFieldCreated { get; protected set; }

    public bool IsChargeBonusCreating { get; set; }

    /// <summary>
    /// Works once: InvokeFieldCreated clears it after linking goals and counters.
    /// </summary>
    public bool IsLevelPlayedFromLevelEditor { get; set; }

    public bool IsLevelEditorPoolingEnabled { get; set; } = true;

    public bool IsHudShown { get; set; }

    public bool IsAllGoalsAddedToSessionInfo { get; set; }

    public bool IsLevelStarted { get; set; }

    /// <summary>Without it the level goes on after all targets are reached.</summary>
    public bool IsLevelCompleteEnabled { get; set; } = true;

    public bool IsExitingFromLevel { get; protected set; }

    /// <summary>
    /// On from OnLevelCreateHandler until the final blast starts. While it is off, a swap is told
    /// but not counted.
    /// </summary>
    public bool IsProcessSwapSuccessEnabled { get; private set; }

    public bool IsLevelStartedWithDesignInstance { get; private set; }

    /// <summary>
    /// Loaded at the first read and kept from then on.
    /// </summary>
    public MatchThreeSettings M3Settings => _m3Settings ??= _assets.GetAsset(match3ResourcesProvider.Match3Settings)!;

    public IContentConfig ContentConfig => contentConfig;

    public IMatch3ResourcesProvider Match3ResourceProvider => match3ResourcesProvider;

    public IMatch3Module Match3Module => match3Module;

    /// <summary>What the final blast has yet to bring onto the field: the moves that are left, and the bonuses on their way.</summary>
    public int BonusesToCome => (match3Module.LevelSession.Value?.Moves.CurrentValue ?? 0) + (sessionInfoModule.CurrentSessionInfo?.rule.OrNone()?.Bonus.OrNone()?.BonusesOnTheirWay ?? 0);

    protected IMatch3SessionInfoModule SessionInfoModule => sessionInfoModule;

    protected ICommonMatch3Config CommonMatch3Config => commonMatch3Config;

    protected ILevelsBalanceProvider LevelsBalanceProvider => levelsBalanceProvider;

    /// <summary>The colour whose chips count as coins.</summary>
    protected ItemColor ResourcedColorChip => _resourcedColorChip ??= commonMatch3Config.ResourcedColorChip;

    /// <summary>A booster waits for the slot it will be used on.</summary>
    public abstract bool IsBoosterSelected { get; }

    public virtual void Initialize()
    {
        // When the start is blocked, the handlers below are still attached, so
        // OnLoadSceneCompleteHandler can make the session later.
        if (!match3Module.IsStartLevelOnMatch3SceneInitializationBlocked)
        {
            SetLevelSession();
            CreateSessionInfo();
        }
        match3Module.OnM3SceneLoadComplete += OnLoadSceneCompleteHandler;
        match3Module.OnSessionEnd += OnSessionEnd;
    }

    public virtual void Dispose()
    {
        // Takes back what Initialize attached. The module is passed in from outside, and its
        // events would otherwise keep calling this scene.
        _sessionSubscriber?.Dispose();
        match3Module.OnM3SceneLoadComplete -= OnLoadSceneCompleteHandler;
        match3Module.OnSessionEnd -= OnSessionEnd;
        sessionInfoModule.ResetSessionInfo();
    }

    public abstract int GetAmuletsSpawnBonusesAmount();

    /// <summary>Pays for the chosen amulets and answers the bonuses to place, each with its amulet's token.</summary>
    public abstract List<(int TokenId, BaseChip Bonus)> GetAndCarryOutAmuletsSpawnBonuses();

    public abstract void AddBoosterButton(IBoosterButton button);

    public abstract void DeactivateAllBoosterButtons();

    /// <summary>Plays a design that is in memory already.</summary>
    public virtual void StartLevelWithDesignInstance(LevelDesign design, PresetColorChipData presetColorChipData, string? levelAssetName)
    {
        CurrentSelectedDesign = design;
        CurrentSelectedDesignName = levelAssetName ?? "";
        // A missing name and a name without a balance both end with the default balance.
        if (levelAssetName is null || !levelsBalanceProvider.TryGetLevelBalanceFromMain(levelAssetName, out var balance))
            balance = levelsBalanceProvider.DefaultLevelBalance;
        CurrentSelectedLevelBalance = balance;

        var session = new SessionInfo(design, balance.MovesCount, presetColorChipData, match3ResourcesProvider, sessionInfoModule);
        sessionInfoModule.SetSessionInfo(session);
        // The goals are read from the new session's design, so the session info has to exist
        // first.
        var levelData = new LevelData(
            "", balance.MovesCount, balance.Complexity, balance.LoseRate, commonMatch3Config, GetLevelGoals(session.Design));
        match3Module.LevelSession.Value = new LevelSession(levelData, match3Module.CanCollectCoins);
        match3Module.LastStartedLevelData = levelData;
        // Needs both sessions in place; any earlier it would find one missing or link a former
        // one.
        SyncGoals();
        IsLevelStartedWithDesignInstance = true;
    }

    public virtual void Pause(bool isPause) => signalBus.Fire(new GamePauseChangedSignal(isPause));

    public void FailLevel(bool isFailByNoMoreMoves)
    {
        // Needs a session and its rule. Without them nothing is recorded, neither the surrender
        // nor the mode.
        if (sessionInfoModule.CurrentSessionInfo is not { rule: { } rule } session)
        {
            Log.Warning("#FailLevel# m3 session already destroyed");
            return;
        }
        match3Module.IsPlayerSurrenderInLastLevelSession = !isFailByNoMoreMoves;
        // Example: out of limit in Matching mode and not failed by lack of moves, this is true; in
        // ExtraMoves mode it is false, and the failure counts as a surrender alone.
        match3Module.WasLastLevelFailedByUnknownError =
            !isFailByNoMoreMoves && session.OutOfLimit() && rule.Mode.CurrentValue != PlayingMode.ExtraMoves;
        // The activity and the mode above are read before SetMode, which would replace the state
        // they describe.
        match3Module.LastSessionFailFieldActivityReason = rule.TryGetIsAnyActivityOnFieldReason(out var reason) ? reason : "";
        // Ends the offer without completing it, while ContinueLevel calls Complete first.
        rule.SessionExtraMoves?.Deactivate();
        rule.SetMode(PlayingMode.YouLose);
    }

    /// <summary>0 without a level.</summary>
    public int GetLevelHash() => match3Module.CurrentLevelAsset is { } asset ? HashOf(asset.Text) : 0;

    public IReadOnlyCollection<TextAsset> GetAllLevelTextSources() => match3ResourcesProvider.GetAllLevelTextSources();

    /// <summary>Wins the level at once.</summary>
    public async ValueTask InvokeCheatsCompleteScenario()
    {
        if (sessionInfoModule.CurrentSessionInfo?.rule is not { } rule)
            return;
        match3Module.InvokeAllTargetsIsReached();
        rule.LevelCompleteSpeedUpForSheats(2);
        await ShowLevelCompletePanel();
        // A field that still settles would take the win back.
        await Wait.Until(() => !rule.Exists() || (rule.IsLevelCompletePopupHided && rule.Mode.CurrentValue == PlayingMode.Wait));
        // The wait also ends when the rule is gone, so this has to be tested again.
        if (rule.Exists())
            rule.SetMode(PlayingMode.YouWin);
    }

    protected ILevelGoal[] GetLevelGoals(LevelDesign levelDesign) =>
        LevelGoalsReader.Read(levelDesign, contentConfig, match3ResourcesProvider.DefaultGenerator.SceneObject.Name);

    /// <summary>Gives each goal of the session info its counters in the level session.</summary>
    protected void SyncGoals()
    {
        if (sessionInfoModule.CurrentSessionInfo is not { } sessionInfo || match3Module.LevelSession.Value is not { } session)
            return;
        // Goals are matched by position, so both lists must have the same order. With counters of
        // 2 and 1, the first goal takes items 0 and 1 and the second takes item 2.
        var rest = session.Goals.OfType<SessionLevelGoal>().ToList();
        foreach (var goal in sessionInfo.GetGoals)
        {
            // Min keeps the range inside the list: if it runs short, later goals get fewer
            // counters or an empty list.
            var own = rest.GetRange(0, Math.Min(goal.GetCurrentCounters().Count, rest.Count));
            rest.RemoveRange(0, own.Count);
            goal.SetSessionLevelGoals(own);
        }
    }

    /// <summary>The level session's moves and score follow those of the session info from now on.</summary>
    protected void SubscribeToCounters()
    {
        if (sessionInfoModule.CurrentSessionInfo is not { } sessionInfo || match3Module.LevelSession.Value is not { } session)
            return;
        // Without this, the former links would go on feeding their session next to the new ones.
        _sessionSubscriber?.Dispose();
        _sessionSubscriber =
        [
            sessionInfo.CurrentMoves.Subscribe(session.UpdateMoves),
            sessionInfo.Score.Subscribe(session.UpdateScore),
        ];
    }

    protected void AddExtraBonuses(List<ExtraBonusSpawnData> extraBonusSpawnDatas)
    {
        if (extraBonusSpawnDatas.Count > 0)
            Guarded.Tell(OnSessionContinue, extraBonusSpawnDatas);
    }

    protected void ContinueLevel()
    {
        // Without extra moves there is nothing to complete, but the module is still told that the
        // session goes on.
        if (sessionInfoModule.CurrentSessionInfo?.rule?.SessionExtraMoves is { } extraMoves)
        {
            extraMoves.Complete();
            extraMoves.Deactivate();
        }
        match3Module.InvokeSessionContinue();
    }

    /// <summary>
    /// An override that leaves out the base call leaves swaps uncounted.
    /// </summary>
    protected virtual void OnLevelCreateHandler() => IsProcessSwapSuccessEnabled = true;

    protected virtual async ValueTask DestroyLevelUi() => Guarded.Tell(OnUiDestroyed);

    /// <summary>Chooses the level, its name and its balance, and publishes the level session.</summary>
    protected virtual void SetLevelSession()
    {
        // A published session decides the name and the design. Without one, the first known level
        // is published, and with no levels nothing changes.
        if (match3Module.LevelSession.Value is { } session)
        {
            CurrentSelectedDesignName = session.LevelData.LevelId;
            CurrentSelectedDesign = GetLevelById(CurrentSelectedDesignName);
        }
        else if (match3ResourcesProvider.GetAllLevelIds().FirstOrDefault() is { } firstId)
        {
            match3Module.LevelSession.Value = new LevelSession(GetLevelData(firstId), match3Module.CanCollectCoins);
        }
    }

    protected abstract LevelData GetLevelData(string levelId);

    protected virtual void OnLoadSceneCompleteHandler()
    {
        IsExitingFromLevel = false;
        IsLevelStarted = true;
        // A session info made earlier, by Initialize for example, is kept together with its flags.
        if (sessionInfoModule.CurrentSessionInfo is not null)
            return;
        IsHudShown = false;
        IsLevelStartedWithDesignInstance = false;
        // Must come before CreateSessionInfo, which reads the selection.
        SetLevelSession();
        CreateSessionInfo();
    }

    protected abstract ValueTask ShowLevelCompletePanel();

    protected abstract LevelDesign? GetLevelById(string levelId);

    /// <summary>Reported with a finished level, so it has to stay the same from version to version.</summary>
    private static int HashOf(string text)
    {
        // string.GetHashCode differs between runs in modern .NET, so the hash is worked out here.
        // For the text "A" (65), Even becomes 5381 * 33 ^ 65 = 177636 and Odd stays 5381.
        var hashes = (Even: 5381, Odd: 5381);
        // A zero character ends the hashing, and what follows it has no effect.
        for (var i = 0; i < text.Length && text[i] != 0; i++)
        {
            // Characters 0, 2, 4 go into Even, the others into Odd. Overflow is meant to wrap,
            // hence unchecked.
            if (i % 2 == 0)
                hashes.Even = unchecked(hashes.Even * 33) ^ text[i];
            else
                hashes.Odd = unchecked(hashes.Odd * 33) ^ text[i];
        }
        return unchecked(hashes.Even + hashes.Odd * 1566083941);
    }

    private void CreateSessionInfo()
    {
        // An existing session info is not replaced, so calling this twice does no harm.
        if (sessionInfoModule.CurrentSessionInfo is not null
            || CurrentSelectedDesign is not { } design
            || CurrentSelectedLevelBalance is not { } balance)
            return;
        sessionInfoModule.SetSessionInfo(
            new SessionInfo(design, balance.MovesCount, design.UsedPreset, match3ResourcesProvider, sessionInfoModule));
    }

    /// <summary>
    /// Resets the flags alone; the session info stays until Dispose resets it or other code
    /// replaces it.
    /// </summary>
    private void OnSessionEnd()
    {
        IsHudShown = false;
        IsLevelStarted = false;
    }
}
