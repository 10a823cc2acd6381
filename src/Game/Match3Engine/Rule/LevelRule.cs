/*
 * Holds the state of one running level and the systems that act on it. The other halves of this
 * partial class add input, matches and bonus mixes and share the injected fields, which are
 * protected so that derived rules can use them as well. Hints go through HintController and game
 * speed through the time scale controller. Outside code steers the level with plain flags, or by
 * adding and removing itself as a locker of gravity, input, falling or booster buttons.
 * LastSwapped is static, so it is shared between rules and outlives each of them.
 */
using System.Runtime.CompilerServices;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.Framework.TimeScale;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>Runs one level: waits for the player, lets the field settle, shuffles, and decides when the level is won or lost.</summary>
public abstract partial class LevelRule : ILiveContent, IMatchRule, IDefault
{
    public const string LAYER_NAME = "uiShadow";

    /// <summary>
    /// The null! on these fields just quiets the compiler. They are null until injection has run,
    /// so constructors and field initialisers must not use them.
    /// </summary>
    [Inject] protected SignalBus _signalBus = null!;
    [Inject] protected ITimeScaleController _timeScaleController = null!;
    [Inject] protected Match3Field _match3Field = null!;
    [Inject] protected Slots _slots = null!;
    [Inject] protected HintController _hintController = null!;
    [Inject] protected GeneratorSystem _generatorSystem = null!;
    /// <summary>
    /// IsCombinationSwap uses it both to move chips for a trial and to scan them, so the two must
    /// work on the same field.
    /// </summary>
    [Inject] protected MovesFinder _movesFinder = null!;
    [Inject] protected IFallingTargetSlotProvider _fallingTargetSlotProvider = null!;
    [Inject] protected CurtainsSystem _curtainsSystem = null!;
    [Inject] protected ChipsScatterer _chipsScatterer = null!;
    [Inject] protected ExplodersActivityChecker _explodersActivityChecker = null!;
    [Inject] protected IMosaicsSystem _mosaicsSystem = null!;
    [Inject] protected IEnergyFieldsSystem _energyFieldsSystem = null!;
    [Inject] protected IMegaPinwheel _megaPinwheel = null!;
    /// <summary>
    /// FloorScatterer adds its flying effects to an IFieldActivity and removes them on landing, so
    /// work in the air can be seen as activity.
    /// </summary>
    [Inject] protected IFieldActivity _fieldActivity = null!;

    /// <summary>The slots of the last successful swap, first and second.</summary>
    public static List<Slot> LastSwapped { get; } = [];

    public ReadOnlyReactiveProperty<PlayingMode> Mode => throw new NotImplementedException();

    /// <summary>Counts matches, moves and settled fields: hits of one number came at the same time.</summary>
    public int MatchDate { get; private set; }

    /// <summary>
    /// Can be set from within this class alone, so derived rules can read it but not write it. The
    /// same holds for the other properties here with a private setter.
    /// </summary>
    public bool TargetIsReached { get; private set; }

    public bool IsFirstMoveMade { get; private set; }

    /// <summary>None unless the settings offer extra moves.</summary>
    public IExtraMoves? SessionExtraMoves { get; private set; }

    /// <summary>The final blast.</summary>
    public CompleteBonus? Bonus { get; set; }

    /// <summary>
    /// Turned on by AllTargetReached. It is a flag of its own, apart from TargetIsReached.
    /// </summary>
    public bool IsLevelCompletePopupHided { get; private set; }

    /// <summary>
    /// A plain switch that starts false. It does not count its users: if two callers set it and one
    /// clears it, it is clear for both. Callers that may overlap have the locker methods, which
    /// take the locker itself.
    /// </summary>
    public bool IsInputForceFullyBlocked { get; set; }

    public bool IsSwappingFullyBlocked { get; set; }

    public bool IsFinalBlastDetained { get; set; }

    public bool IsTargetHintActive { get; set; }

    public bool IsFieldEffectsActive { get; set; }

    public bool IsMegaPinwheelEnabled { get; private set; }

    /// <summary>
    /// The property has no setter, so subscribers stay tied to one instance for the life of the
    /// rule. Change its Value to tell them, beginning from false.
    /// </summary>
    public ReactiveProperty<bool> IsActiveTutorial { get; } = new(false);

    /// <summary>The cells that a tutorial imposes on boomerangs.</summary>
    public List<Int2>? BoomerangTutorialTargets { get; set; }

    /// <summary>
    /// Null until it is set from within this class, whatever the non-nullable type says, so it must
    /// not be read before then.
    /// </summary>
    public FieldBlockers SelectiveFieldBlockers { get; private set; } = null!;

    public float RunTime { get; private set; }

    /// <summary>
    /// Gives outsiders the injected field to read, without letting them replace it.
    /// </summary>
    public Match3Field Match3Field => _match3Field;

    public bool IsBoosterButtonsLocked => throw new NotImplementedException();

    public bool IsFallingBlocked => throw new NotImplementedException();

    public override void Initialize() => throw new NotImplementedException();

    public void SetMode(PlayingMode newMode) => throw new NotImplementedException();

    /// <summary>For boosters that hit the field before it settles.</summary>
    public void DoCountedPrematch() => throw new NotImplementedException();

    /// <summary>
    /// Writes the one flag and nothing more: it raises no event and leaves TargetIsReached as it
    /// was. Calling it again changes nothing.
    /// </summary>
    public void AllTargetReached() => IsLevelCompletePopupHided = true;

    /// <summary>
    /// Keeps no state here; this and SetHintActive both pass straight to the hint controller, which
    /// must be injected by then.
    /// </summary>
    public void HideHint() => _hintController.HideMoveHint(false);

    public void ShowHint() => throw new NotImplementedException();

    public void SetHintActive(bool isActive) => _hintController.SetMoveHintActive(isActive);

    public void ShuffleChipsByBooster() => throw new NotImplementedException();

    public void ShuffleChipsForMoveWithRepaintIfThereAreNoAnyMoves(List<Slot> presetsSlots) => throw new NotImplementedException();

    /// <summary>
    /// Writes the given speed as it comes, with no range check, and does not keep the former one. A
    /// caller that wants the old speed back has to remember it. The controller is injected, so the
    /// change reaches whatever else reads it.
    /// </summary>
    public void LevelCompleteSpeedUpForSheats(float cheatSpeed) => _timeScaleController.CurrentTimeScale = cheatSpeed;

    public void AddGravityLocker(ILiveContent locker) => throw new NotImplementedException();

    public void RemoveGravityLocker(ILiveContent locker) => throw new NotImplementedException();

    public void AddInputLocker(ILiveContent locker) => throw new NotImplementedException();

    public void RemoveInputLocker(ILiveContent locker) => throw new NotImplementedException();

    public virtual void AddBoostersButtonsLocker(ILiveContent locker) => throw new NotImplementedException();

    public void RemoveBoostersButtonsLocker(ILiveContent locker) => throw new NotImplementedException();

    public void AddFallingLocker(ILiveContent locker) => throw new NotImplementedException();

    public void RemoveFallingLocker(ILiveContent locker) => throw new NotImplementedException();

    /// <summary>A missing condition accepts all.</summary>
    public bool IsAnyActivityOnField(
        Func<IExploder, bool>? exploderCondition = null, Func<ILiveContent, bool>? gravityLockersCondition = null,
        Func<Slot, bool>? slotsCondition = null, Func<BaseSlotContent, bool>? destroyingContentCondition = null) =>
        throw new NotImplementedException();

    public bool TryGetIsAnyActivityOnFieldReason(
        out string reason, Func<IExploder, bool>? exploderCondition = null,
        Func<ILiveContent, bool>? gravityLockersCondition = null, Func<Slot, bool>? slotsCondition = null,
        Func<BaseSlotContent, bool>? destroyingContentCondition = null) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    /// <summary>
    /// The runtime calls this by itself when the module is loaded, which requires a static method
    /// without parameters or result, reachable within the assembly. It clears nothing yet, but
    /// hands the Clear of the list to RunOnce. That delegate is bound to the present list object,
    /// so LastSwapped must keep the same list: a replacement would not be the one cleared.
    /// </summary>
    [ModuleInitializer]
    internal static void ResetLastSwapped() => RunOnce.BeforeFirstScene(LastSwapped.Clear);
}
