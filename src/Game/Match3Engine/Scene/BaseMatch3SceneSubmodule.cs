/*
 * Forms the base of a match-three scene: it keeps what is selected and how far the level has come,
 * and leaves level data, boosters, amulets and the completion panel to derived classes. The
 * services come in through the constructor and are passed on by properties. Progress is kept in
 * separate flags, some open to outsiders and some changed just by this class or its heirs. Other
 * systems follow the scene by its events; FloorScatterer, for one, drops its flights on
 * OnFieldCreated.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Starts, pauses and ends one level. Its other half, the scene's events, tells everyone what happens on the field.</summary>
public abstract partial class BaseMatch3SceneSubmodule(
    IMatch3ResourcesProvider match3ResourcesProvider,
    ICommonMatch3Config commonMatch3Config,
    IMatch3SessionInfoModule sessionInfoModule,
    IContentConfig contentConfig,
    IGui gui,
    SignalBus signalBus,
    IMatch3ExtraMovesBalancePart extraMovesBalance,
    IMatch3Module match3Module,
    IViewStack viewStack,
    Slots slots,
    ILevelsBalanceProvider levelsBalanceProvider) : IMatch3Scene, IModule, IInitializable, IDisposable
{
    /// <summary>
    /// Injected after construction, unlike the constructor's services, so it is null in the
    /// constructor. It is private, and derived classes cannot reach it.
    /// </summary>
    [Inject] private IAssets _assets = null!;

    /// <summary>
    /// Created empty and never replaced, as it has no setter. Derived classes share this one
    /// instance with the base and may add to it. Reading a missing key by index throws, so look
    /// keys up with TryGetValue.
    /// </summary>
    protected Dictionary<string, LevelData> LevelDataMap { get; } = [];

    /// <summary>
    /// The design, its name and its balance are three independent properties. Setting one does not
    /// update the others, so whoever changes the selection must set them together, and each may be
    /// null.
    /// </summary>
    public LevelDesign? CurrentSelectedDesign { get; set; }

    public string? CurrentSelectedDesignName { get; set; }

    public LevelBalance? CurrentSelectedLevelBalance { get; set; }

    /// <summary>
    /// Outsiders can read this but not set it; the base and its heirs keep it up to date.
    /// IsExitingFromLevel follows the same rule.
    /// </summary>
    public bool IsFieldCreated { get; protected set; }

    public bool IsChargeBonusCreating { get; set; }

    public bool IsLevelPlayedFromLevelEditor { get; set; }

    /// <summary>
    /// On by default, unlike most flags here, so it has to be switched off on purpose.
    /// IsLevelCompleteEnabled starts on as well.
    /// </summary>
    public bool IsLevelEditorPoolingEnabled { get; set; } = true;

    public bool IsHudShown { get; set; }

    public bool IsAllGoalsAddedToSessionInfo { get; set; }

    public bool IsLevelStarted { get; set; }

    /// <summary>Without it the level goes on after all targets are reached.</summary>
    public bool IsLevelCompleteEnabled { get; set; } = true;

    public bool IsExitingFromLevel { get; protected set; }

    /// <summary>
    /// Turned on by OnLevelCreateHandler. The setter is private, so a derived class cannot set it
    /// directly.
    /// </summary>
    public bool IsProcessSwapSuccessEnabled { get; private set; }

    public bool IsLevelStartedWithDesignInstance { get; private set; }

    public MatchThreeSettings M3Settings => throw new NotImplementedException();

    /// <summary>
    /// Derived classes cannot see the parameters of a primary constructor, so this and the
    /// properties below pass them on. Those needed outside are public and the rest protected. None
    /// has a setter, which keeps the services fixed for outsiders and heirs.
    /// </summary>
    public IContentConfig ContentConfig => contentConfig;

    public IMatch3ResourcesProvider Match3ResourceProvider => match3ResourcesProvider;

    public IMatch3Module Match3Module => match3Module;

    protected IMatch3SessionInfoModule SessionInfoModule => sessionInfoModule;

    protected ICommonMatch3Config CommonMatch3Config => commonMatch3Config;

    protected IViewStack ViewStack => viewStack;

    protected IGui Gui => gui;

    protected SignalBus SignalBus => signalBus;

    protected IMatch3ExtraMovesBalancePart ExtraMovesBalance => extraMovesBalance;

    protected ILevelsBalanceProvider LevelsBalanceProvider => levelsBalanceProvider;

    protected Slots Slots => slots;

    /// <summary>The colour whose chips count as coins.</summary>
    protected ItemColor ResourcedColorChip => throw new NotImplementedException();

    /// <summary>A booster waits for the slot it will be used on.</summary>
    public abstract bool IsBoosterSelected { get; }

    public virtual void Initialize() => throw new NotImplementedException();

    public virtual void Dispose() => throw new NotImplementedException();

    public abstract int GetAmuletsSpawnBonusesAmount();

    /// <summary>Pays for the chosen amulets and answers the bonuses to place, each with its amulet's token.</summary>
    public abstract List<(int TokenId, BaseChip Bonus)> GetAndCarryOutAmuletsSpawnBonuses();

    public abstract void AddBoosterButton(IBoosterButton button);

    public abstract void DeactivateAllBoosterButtons();

    /// <summary>Plays a design that is in memory already.</summary>
    public virtual void StartLevelWithDesignInstance(LevelDesign design, PresetColorChipData presetColorChipData, string? levelAssetName) =>
        throw new NotImplementedException();

    public virtual void Pause(bool isPause) => throw new NotImplementedException();

    public void FailLevel(bool isFailByNoMoreMoves) => throw new NotImplementedException();

    /// <summary>0 without a level.</summary>
    public int GetLevelHash() => throw new NotImplementedException();

    /// <summary>
    /// Passes the provider's collection on as it is, read-only by type.
    /// </summary>
    public IReadOnlyCollection<TextAsset> GetAllLevelTextSources() => match3ResourcesProvider.GetAllLevelTextSources();

    /// <summary>Wins the level at once.</summary>
    public ValueTask InvokeCheatsCompleteScenario() => throw new NotImplementedException();

    protected ILevelGoal[] GetLevelGoals(LevelDesign levelDesign) => throw new NotImplementedException();

    /// <summary>Gives each goal of the session info its counters in the level session.</summary>
    protected void SyncGoals() => throw new NotImplementedException();

    protected void SubscribeToCounters() => throw new NotImplementedException();

    protected void AddExtraBonuses(List<ExtraBonusSpawnData> extraBonusSpawnDatas) => throw new NotImplementedException();

    protected void ContinueLevel() => throw new NotImplementedException();

    /// <summary>
    /// An override must call the base, because this is where IsProcessSwapSuccessEnabled is
    /// switched on and an heir has no other way to set it.
    /// </summary>
    protected virtual void OnLevelCreateHandler() => IsProcessSwapSuccessEnabled = true;

    protected virtual ValueTask DestroyLevelUi() => throw new NotImplementedException();

    protected virtual void SetLevelSession() => throw new NotImplementedException();

    /// <summary>
    /// Promises a result, so an implementation has to deal with an unknown id itself. GetLevelById
    /// may answer null instead, and its callers must check for that.
    /// </summary>
    protected abstract LevelData GetLevelData(string levelId);

    protected virtual void OnLoadSceneCompleteHandler() => throw new NotImplementedException();

    protected abstract ValueTask ShowLevelCompletePanel();

    protected abstract LevelDesign? GetLevelById(string levelId);
}
