/*
 * Common base of the chips on the field, split into parts that share one instance: this one covers
 * slot membership, swapping, hints and drawing order, the other the fall. Defaults are cautious: a
 * chip does not match, swap diagonally or hit its neighbours until a subclass says so. Hint calls
 * for the tutorial lead to the ordinary hints. BusyList is static, hence shared by all chips, and
 * whoever adds a chip must take it out again, or the level will not begin.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>Everything that falls, swaps and matches.</summary>
public abstract partial class BaseChip : BaseSlotContent, IHintTarget
{
    /// <summary>How near the chip is while it is shuffled.</summary>
    [Authored] private float _shuffleZCoord = 0;

    [Authored] private bool _isScalingInFalling = true;
    /// <summary>
    /// False by default, so a chip takes part in shuffling only when its data or code says so.
    /// </summary>
    [Authored] private bool _canBeShuffled = false;
    [Authored] private ITweenSequenceData? _idleHintContentTweenClip = null;
    [Authored] private ITweenSequenceData? _moveHintContentTweenClip = null;
    [Authored] private ITweenSequenceData? _doubleTapHintContentTweenClip = null;
    [Authored] private IEffect? _glowChipEffect = null;
    /// <summary>
    /// Filled by injection; null until then, whatever the type says.
    /// </summary>
    [Inject] private IFallSystem _fallSystem = null!;

    /// <summary>
    /// The event keeps its subscribers reachable for as long as the chip itself is.
    /// </summary>
    public event Action? OnGeneratedEvent;
    public event Action? OnLandingEvent;

    /// <summary>While a chip is in the list, the level does not begin.</summary>
    public static List<BaseChip> BusyList { get; } = [];

    /// <summary>
    /// Writes to the authored field itself, so a value set at run time replaces the authored one on
    /// this instance.
    /// </summary>
    public bool IsScalingInFalling
    {
        get => _isScalingInFalling;
        set => _isScalingInFalling = value;
    }

    public bool CanBeShuffled
    {
        get => _canBeShuffled;
        set => _canBeShuffled = value;
    }

    public ITweenSequenceData? IdleHintContentTweenClip => _idleHintContentTweenClip;

    public ITweenSequenceData? MoveHintContentTweenClip => _moveHintContentTweenClip;

    public ITweenSequenceData? DoubleTapHintContentTweenClip => _doubleTapHintContentTweenClip;

    public IFallSystem FallSystem => _fallSystem;

    public override SlotContentData.Type SlotContentType => SlotContentData.Type.Chip;

    public override bool IsBlockChipImpulse { get; set; }

    public override Slot? ParentSlot
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>
    /// Follows the flag below: a fresh chip has IsSwapBlocked false and may be swapped. An override
    /// can add conditions without touching the flag.
    /// </summary>
    public virtual bool IsSwapAllowed => !IsSwapBlocked;

    public virtual bool CanBeSwappedDiagonally => false;

    /// <summary>
    /// Colour chips return true here; a chip that keeps the default stays out of matches.
    /// </summary>
    public virtual bool IsMatchable => false;

    /// <summary>
    /// Also switched on by colour chips, so that their matches reach vulnerable contents nearby.
    /// </summary>
    public virtual bool IsHittingVulnerableToNearMatchContents => false;

    /// <summary>
    /// Null means there is nothing to fade. ColorChip returns its view, which may itself be null.
    /// </summary>
    protected virtual IAlfaSettable? AlfaSettable => null;

    public bool IsSwapBlocked { get; set; }

    public bool IsHinted { get; set; }

    /// <summary>
    /// Readable by all, but set only by the chip and its subclasses, unlike the open flags around
    /// it.
    /// </summary>
    public bool IsCharged { get; protected set; }

    public bool IsShuffled
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>Takes part in a combination that becomes a bonus.</summary>
    public bool IsCombinationPart { get; set; }

    public bool IsWithoutReward { get; set; }

    public float GenerationStartAlpha { get; set; }

    protected List<Renderer> ChipRenderers => throw new NotImplementedException();

    /// <summary>The glow around a hinted chip, while it can still be broken off.</summary>
    protected IManualBreakEffect? ActiveEffect { get; private set; }

    public override void Initialize() => throw new NotImplementedException();

    public override void Setup(Slot targetSlot) => throw new NotImplementedException();

    /// <summary>Puts the chip into a slot for a trial.</summary>
    public void SetTempParentSlot(Slot? tempSlot, bool isTempSwap) => throw new NotImplementedException();

    /// <summary>Takes the chip out of its slot; the chip remembers it.</summary>
    public void ParentRemove() => throw new NotImplementedException();

    public void OnGenerated() => throw new NotImplementedException();

    /// <summary>
    /// An event can be raised only inside the class that declares it, so outside code reports a
    /// landing through this method. With no subscribers nothing happens.
    /// </summary>
    public void OnLanding() => OnLandingEvent?.Invoke();

    public override void OnPress(Slot slot) => throw new NotImplementedException();

    public override void OnUnpress(bool playSound) => throw new NotImplementedException();

    public override IEnumerator StartGlitting(Action? onComplete) => throw new NotImplementedException();

    public virtual void PauseAnimation() => throw new NotImplementedException();

    public virtual void ResumeAnimation() => throw new NotImplementedException();

    public void StopIdling() => throw new NotImplementedException();

    public virtual void PlayHintIdle() => throw new NotImplementedException();

    public virtual void PlayHintMove(Vector3 from, Vector3 to) => throw new NotImplementedException();

    public virtual void PlayHintDoubleTap() => throw new NotImplementedException();

    /// <summary>
    /// Goes through the virtual PlayHintIdle, so a subclass that overrides only that method changes
    /// the tutorial hint as well. The double tap and move versions work the same way.
    /// </summary>
    public virtual void PlayTutorialHintIdle() => PlayHintIdle();

    public virtual void PlayTutorialHintDoubleTap() => PlayHintDoubleTap();

    public virtual void PlayTutorialHintMove(Vector3 from, Vector3 to) => PlayHintMove(from, to);

    public virtual void StopHint() => throw new NotImplementedException();

    /// <summary>
    /// Empty on purpose of the contract: callers can invoke it on any chip without asking for its
    /// type, and a subclass overrides it when it has something to show. The two methods after it
    /// follow the same pattern.
    /// </summary>
    public virtual void PlayCreateByMatchAnimation()
    {
    }

    public virtual void PlayCreateByFinalBlastAnimation()
    {
    }

    public virtual void PlayCreateByRemoveColorBombAnimation()
    {
    }

    /// <summary>Remembers where the chip was drawn before.</summary>
    public void SetSortingLayerWithOrderOffset(string sortingLayer, int orderOffset) => throw new NotImplementedException();

    public void ChangeRenderersOrderOffset(int offset) => throw new NotImplementedException();

    public void ResetSortingLayerAndOrder() => throw new NotImplementedException();

    public IEnumerator ResetSortingLayerAndOrderAfterDelay() => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    protected override void StartIdling() => throw new NotImplementedException();

    protected void RepeatHintTweenClip(ITweenSequenceData? tweenSequenceData, Vector3 fromPosition, Vector3 toPosition) =>
        throw new NotImplementedException();

    /// <summary>
    /// Runs when the module is loaded, before other code in it can use the list. It hands over the
    /// Clear method of the one list instance; since BusyList has no setter, everybody who holds the
    /// list sees it emptied.
    /// </summary>
    [ModuleInitializer]
    internal static void ResetBusyList() => RunOnce.BeforeFirstScene(BusyList.Clear);
}
