/*
 * Holds the state of a level and leads it from setup to teardown. Initialize resets what the last
 * level left, subscribes, locks input, and starts both the showing and the building of the field.
 * Once the field is created, OnFieldCreated sets the mode to Matching and starts PlaySession. From
 * then on modes change through SetMode, and each change hides or shows the move hint through
 * OnModeChanged. A loss stops all routines and starts PlaySession anew in the lost mode. OnKill
 * undoes the subscriptions and empties the lists.
 */
using System.Runtime.CompilerServices;
using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.Framework.Gui;
using Orvat.Framework.TimeScale;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Runs one level: waits for the player, lets the field settle, shuffles, and decides when the level is won or lost.</summary>
public abstract partial class LevelRule : ILiveContent, IMatchRule, IDefault
{
    public const string LAYER_NAME = "uiShadow";

    private const string FirstPassKey = "FirstPass";

    /// <summary>The last blast brings too many colours otherwise.</summary>
    private static readonly ItemColor[] ColorsWithoutFinalBlast = [ItemColor.Cyan, ItemColor.Silver, ItemColor.Pink];

    [Inject] protected SignalBus _signalBus = null!;
    [Inject] protected ITimeScaleController _timeScaleController = null!;
    [Inject] protected Match3Field _match3Field = null!;
    [Inject] protected Slots _slots = null!;
    [Inject] protected HintController _hintController = null!;
    [Inject] protected GeneratorSystem _generatorSystem = null!;
    [Inject] protected MovesFinder _movesFinder = null!;
    [Inject] protected IFallingTargetSlotProvider _fallingTargetSlotProvider = null!;
    [Inject] protected CurtainsSystem _curtainsSystem = null!;
    [Inject] protected ChipsScatterer _chipsScatterer = null!;
    [Inject] protected ExplodersActivityChecker _explodersActivityChecker = null!;
    [Inject] protected IMosaicsSystem _mosaicsSystem = null!;
    [Inject] protected IEnergyFieldsSystem _energyFieldsSystem = null!;
    [Inject] protected IMegaPinwheel _megaPinwheel = null!;
    [Inject] protected IFieldActivity _fieldActivity = null!;
    /// <summary>
    /// Written through SetMode, which never leaves YouLose. Only ForgetLastLevel writes past it, to
    /// make room for the next level.
    /// </summary>
    private readonly ReactiveProperty<PlayingMode> _reactiveMode = new(PlayingMode.Wait);
    /// <summary>
    /// Filled from the goals of the session when the field is created, so it is empty before that.
    /// </summary>
    private readonly List<GoalWithEffect> _playingGoalsWithEffects = [];
    private readonly CompositeDisposable _subscriptions = [];
    /// <summary>
    /// This and the next two are set in Initialize and must not be used earlier.
    /// </summary>
    private MatchThreeSettings _m3Settings = null!;
    private BombMixesConfig _bombMixesConfig = null!;
    private Shuffler _shuffler = null!;

    /// <summary>The slots of the last successful swap, first and second.</summary>
    public static List<Slot> LastSwapped { get; } = [];

    public ReadOnlyReactiveProperty<PlayingMode> Mode => _reactiveMode;

    /// <summary>Counts matches, moves and settled fields: hits of one number came at the same time.</summary>
    public int MatchDate { get; private set; }

    /// <summary>
    /// While it is set, ShowHint shows nothing.
    /// </summary>
    public bool TargetIsReached { get; private set; }

    public bool IsFirstMoveMade { get; private set; }

    /// <summary>None unless the settings offer extra moves.</summary>
    public IExtraMoves? SessionExtraMoves { get; private set; }

    /// <summary>The final blast.</summary>
    public CompleteBonus? Bonus { get; set; }

    public bool IsLevelCompletePopupHided { get; private set; }

    public bool IsFinalBlastSkipped { get; private set; }

    /// <summary>For tutorials. A paused game takes no input either.</summary>
    public bool IsInputForceFullyBlocked { get; set; }

    /// <summary>
    /// CanDoSwap refuses every swap while this is set; DoCountedPrematch lifts it.
    /// </summary>
    public bool IsSwappingFullyBlocked { get; set; }

    public bool IsFinalBlastDetained { get; set; }

    public bool IsTargetHintActive { get; set; }

    public bool IsFieldEffectsActive { get; set; }

    public bool IsMegaPinwheelEnabled { get; private set; }

    public ReactiveProperty<bool> IsActiveTutorial { get; } = new(false);

    /// <summary>The cells that a tutorial imposes on boomerangs.</summary>
    public List<Int2>? BoomerangTutorialTargets { get; set; }

    /// <summary>
    /// Made anew with each Initialize, so blocks set in one level do not reach the next. CanDoSwap
    /// consults it for both slots.
    /// </summary>
    public FieldBlockers SelectiveFieldBlockers { get; private set; } = null!;

    /// <summary>When the level began, in the time of play.</summary>
    public float RunTime { get; private set; }

    public Match3Field Match3Field => _match3Field;

    /// <summary>
    /// Read afresh at each use, so it follows a change of session. It presumes that a session
    /// exists; without one the first access to a member throws.
    /// </summary>
    private SessionInfo Session => SessionInfoModule.CurrentSessionInfo!;

    public override void Initialize()
    {
        base.Initialize();
        // Comes first, as the choice of extra moves below depends on these settings.
        _m3Settings = Match3SceneSubmodule.M3Settings;
        _bombMixesConfig = Match3ResourcesProvider.MixesConfig;
        _shuffler = new Shuffler(SessionInfoModule, _slots, _match3Field);
        SelectiveFieldBlockers = new FieldBlockers(_slots);
        SessionExtraMoves = _m3Settings.UseExtraMoves ? new ExtraMoves.ExtraMoves() : null;
        // Done before Subscribe, so that putting the mode back to Wait is not taken for a change
        // in play.
        ForgetLastLevel();
        IsMegaPinwheelEnabled = _megaPinwheel.IsMegaPinwheelEnabled;
        // Inactive children are searched too, so a canvas that is still hidden gets its camera as
        // well.
        if (SceneObject.GetComponentInChildren<Canvas>(includeInactive: true) is { } canvas)
            canvas.Camera = GameCamera.camera;

        Subscribe();
        // Until the field has slid into its place, a finger that rests would swap what passes below it.
        AddInputLocker(this);
        // The scene may be open already, and then the event would not come for this level;
        // otherwise the field is shown when it arrives.
        if (Match3Module.IsMatchThreeOpened())
            StartRoutine(ShowField());
        else
            Match3Module.OnM3SceneLoadComplete += OnSceneLoadComplete;
        // Started after Subscribe, because OnFieldCreated must be listening when the field is
        // done. The field is built hidden, and ShowField reveals it.
        StartRoutine(_match3Field.CreateField(isHided: true));
    }

    /// <summary>A lost level takes no further mode.</summary>
    public void SetMode(PlayingMode newMode)
    {
        if (_reactiveMode.Value == PlayingMode.YouLose)
            return;
        // Any accepted request drops the clicked slot, even one for the mode that is already set.
        ClickedSlot = null;
        if (newMode != PlayingMode.YouLose)
        {
            _reactiveMode.Value = newMode;
            return;
        }
        // Stops the running session along with any swap or mix under way. It must come before
        // StartRoutine, or the new session would be stopped too.
        StopRoutines();
        // A recheck still pending belongs to the play that has just ended.
        _forceRecheck = false;
        // Set before the session starts again, so that PlaySession finds the level already lost.
        _reactiveMode.Value = PlayingMode.YouLose;
        StartRoutine(PlaySession());
    }

    /// <summary>For boosters that hit the field before it settles.</summary>
    public void DoCountedPrematch()
    {
        IsSwappingFullyBlocked = false;
        // Raised before the mode changes, so that hits from this pass carry a new number.
        MatchDate++;
        SetMode(PlayingMode.Matching);
    }

    /// <summary>Hits from now on come later than those before.</summary>
    public void IncreaseMatchDate() => MatchDate++;

    public void AllTargetReached() => IsLevelCompletePopupHided = true;

    public void HideHint() => _hintController.HideMoveHint(false);

    public void ShowHint()
    {
        if (!TargetIsReached)
            _hintController.ShowMoveHint();
    }

    public void SetHintActive(bool isActive) => _hintController.SetMoveHintActive(isActive);

    /// <summary>Gives up the guaranteed move only where there is none to be had.</summary>
    public void ShuffleChipsByBooster()
    {
        HideHint();
        // Each try runs only if the one before returned false. The first wants a move that lies
        // under colour chip generators, the second drops that wish, and the third accepts a board
        // without a move. The result is discarded: even if all three fail, play goes on.
        _ = _shuffler.TryShuffleByBooster(isMoveOnlyUnderColorChipsGenerators: true, canShuffleWithNoMoveColorPlacement: false)
            || _shuffler.TryShuffleByBooster(isMoveOnlyUnderColorChipsGenerators: false, canShuffleWithNoMoveColorPlacement: false)
            || _shuffler.TryShuffleByBooster(isMoveOnlyUnderColorChipsGenerators: true, canShuffleWithNoMoveColorPlacement: true);
        // Whatever was shown on the old board is over, and the new one may have no move.
        if (_reactiveMode.Value == PlayingMode.Wait)
            SetMode(PlayingMode.Matching);
    }

    /// <summary>Makes a new field start without a match and with a move.</summary>
    public void ShuffleChipsForMoveWithRepaintIfThereAreNoAnyMoves(List<Slot> presetsSlots)
    {
        // Such a design keeps its chips as they were laid out, even with a match or without a
        // move.
        if (Session.Design.isReshuffleBlocked)
            return;
        // This pass only removes matches. A move often remains by itself, and the heavier
        // recolouring below is then spared.
        _shuffler.RecolorAllChipsForNoMatchesExcludeIgnored(presetsSlots);
        if (!IsRecolorNeeded())
            return;
        _shuffler.RecolorChipsForMove(presetsSlots);
        // Checked once more, but only to log it: the level starts with the field as it is.
        if (IsRecolorNeeded())
            Log.Error("#LevelRule#Unable to RecolorChips for first move on level start");

        // Both conditions count, since recolouring for a move could bring back a match.
        bool IsRecolorNeeded() => !_movesFinder.IsExistAnyMove() || _shuffler.HasFieldMatch();
    }

    public void LevelCompleteSpeedUpForSheats(float cheatSpeed) => _timeScaleController.CurrentTimeScale = cheatSpeed;

    /// <summary>The field settles once more before anything is decided.</summary>
    protected void ForceRecheck() => _forceRecheck = true;

    protected override void OnKill()
    {
        // First of all, so that no event reaches the rule while its state is being cleared.
        Unsubscribe();
        // The list is static and would otherwise hold on to slots of a level that is gone.
        LastSwapped.Clear();
        _playingGoalsWithEffects.Clear();
        ReleaseLockers();
        ReleaseBonusSlots();
        _firstSolutions.Clear();
        _finalSolutions.Clear();
        base.OnKill();
    }

    protected override void OnSceneObjectDestroyed()
    {
        // May run as well as the call in OnKill, in either order: removing a handler that is not
        // there does nothing, and neither does clearing an empty set.
        Unsubscribe();
        SessionExtraMoves = null;
        base.OnSceneObjectDestroyed();
    }

    /// <summary>
    /// The same rule can serve another level, so every field that changes in play has to be put
    /// back here; a new one must be added too, or its value carries over.
    /// </summary>
    private void ForgetLastLevel()
    {
        // Written directly, because SetMode would refuse to leave a lost level.
        _reactiveMode.Value = PlayingMode.Wait;
        MatchDate = _startMatchingDate = _currentMatchCount = 0;
        Bonus = null;
        BoomerangTutorialTargets = null;
        _startedSlot = null;
        _forceRecheck = _hasOnlyDeadSolutions = _isGameEnded = _isPaused = _isInputHandled = _lastOnPress = false;
        TargetIsReached = IsFirstMoveMade = IsLevelCompletePopupHided = IsFinalBlastSkipped = false;
        IsInputForceFullyBlocked = IsSwappingFullyBlocked = IsFinalBlastDetained = IsActiveTutorial.Value = false;
        // These two start switched on, unlike the flags above.
        IsTargetHintActive = IsFieldEffectsActive = true;
    }

    /// <summary>
    /// Everything added here must be removed in Unsubscribe, or events would still reach a rule
    /// whose level is over.
    /// </summary>
    private void Subscribe()
    {
        Match3SceneSubmodule.OnFieldCreated += OnFieldCreated;
        Match3SceneSubmodule.OnFinalBlastStart += OnFinalBlastStart;
        Match3SceneSubmodule.OnFinalBlastSkip += OnFinalBlastSkip;
        Match3SceneSubmodule.OnUiDestroyed += OnUiDestroyed;
        Match3Module.OnSessionDestroy += OnSessionDestroy;
        _subscriptions.Add(_signalBus.Subscribe<GamePauseChangedSignal>(signal => _isPaused = signal.IsPaused));
        // A reactive property hands its current value to each new subscriber. Without the skip,
        // OnModeChanged would get Wait at once and ask for a hint before there is a field.
        _subscriptions.Add(Mode.Skip(1).Subscribe(OnModeChanged));
    }

    private void Unsubscribe()
    {
        Match3SceneSubmodule.OnFieldCreated -= OnFieldCreated;
        Match3SceneSubmodule.OnFinalBlastStart -= OnFinalBlastStart;
        Match3SceneSubmodule.OnFinalBlastSkip -= OnFinalBlastSkip;
        Match3SceneSubmodule.OnUiDestroyed -= OnUiDestroyed;
        Match3Module.OnSessionDestroy -= OnSessionDestroy;
        // Added only when the scene was not yet open, but removed in any case, for a level that
        // ends before the scene has loaded.
        Match3Module.OnM3SceneLoadComplete -= OnSceneLoadComplete;
        // Clear disposes the subscriptions but leaves the container usable, so Subscribe can fill
        // it again; after Dispose, whatever is added would be disposed at once.
        _subscriptions.Clear();
    }

    private void OnModeChanged(PlayingMode mode)
    {
        // Every change of mode makes the old hint stale; only in Wait, when the player is to move,
        // a new one is asked for.
        HideHint();
        if (mode == PlayingMode.Wait)
            ShowHint();
    }

    private void OnSceneLoadComplete()
    {
        // Serves once: a later load of the scene must not show this field again.
        Match3Module.OnM3SceneLoadComplete -= OnSceneLoadComplete;
        StartRoutine(ShowField());
    }

    private void OnFieldCreated(ILevelSession? session)
    {
        // Cleared first, so that a field created again does not list its goals twice.
        _playingGoalsWithEffects.Clear();
        _playingGoalsWithEffects.AddRange(Session.GetGoals.OfType<GoalWithEffect>());
        _isGameEnded = false;
        RunTime = (float)GameTime.Scaled.Now;
        // A new field settles before the player may move, and the mode is set before PlaySession
        // starts, so the session begins with matching.
        SetMode(PlayingMode.Matching);
        StartRoutine(PlaySession());
    }

    private void OnFinalBlastStart(ILevelSession? session)
    {
        foreach (var generator in SlotGenerator.All)
            generator.SetToDefaultPattern(ColorsWithoutFinalBlast);
        // Not every level has a colour changer; where there is one, it must not go on changing
        // colours during the final blast.
        if (Session.ColorChanger is { } colorChanger)
            colorChanger.IsChangeColorsEnabled = false;
        _timeScaleController.CurrentTimeScale = _m3Settings.FinalBlastTimeScale;
    }

    private void OnFinalBlastSkip() => IsFinalBlastSkipped = true;

    /// <summary>
    /// The routines read the current session, so none may run on after it is destroyed.
    /// </summary>
    private void OnSessionDestroy(ILevelSession? session) => StopRoutines();

    private void OnUiDestroyed()
    {
        // A level started from a design instance leaves the camera where it is, and so does a
        // scene whose main camera is already gone.
        if (!Match3SceneSubmodule.IsLevelStartedWithDesignInstance && GameCamera.main.OrNone() is { } camera)
            StartRoutine(camera.MoveFromField());
    }

    /// <summary>
    /// LastSwapped is static and belongs to no level, so its clearing is registered once, when the
    /// module loads, and runs before the first scene.
    /// </summary>
    [ModuleInitializer]
    internal static void ResetLastSwapped() => RunOnce.BeforeFirstScene(LastSwapped.Clear);
}
