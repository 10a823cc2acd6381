/*
 * Fits the rainbow ball into the base bomb's steps of creation, hit, mixing and destruction.
 * Marking the ball for destruction adds it to the come-back locker, and unmarking or killing it
 * takes it out again. Its view is set up in Initialize and plays the creation there. The destroy
 * step shows no effect of its own but still raises the session's events.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The bonus that takes all chips of one colour, or turns them into the bonus it is mixed with.</summary>
public sealed class UskoRainbowBall : NodeBomb, IRainbowBallBomb
{
    [Inject] private IComeBackLocker _comeBackLocker = null!;

    /// <summary>For a mix with any other bonus.</summary>
    [Authored] private LocalMixingWithBombConfig _localMixingWithBombConfig = new();

    [Authored] private ISoundData? _megaAwakeSound = null;

    /// <summary>
    /// Looked up on first use and then kept, so the scene object must carry an UskoRainbowBallView
    /// by that time.
    /// </summary>
    public override UskoRainbowBallView View => field ??= SceneObject.RequireComponent<UskoRainbowBallView>();

    /// <summary>
    /// The lock follows the flag only through this setter, with the ball itself as the key.
    /// </summary>
    public override bool IsMarkedForDestroy
    {
        get;
        set
        {
            field = value;
            if (value)
                _comeBackLocker.AddLocker(this);
            else
                _comeBackLocker.RemoveLocker(this);
        }
    }

    public override void Initialize()
    {
        base.Initialize();
        // The view is set up before its creation plays. Info is null here; UskoRainbowBallView
        // only hands it to its base.
        View.OnSetupByContentInfo(this, ParentSlot, null);
        View.OnViewCreate(null);
    }

    public override void PlayCreateByMatchAnimation()
    {
        base.PlayCreateByMatchAnimation();
        this.ShowAboveMatch();
    }

    public override IEnumerable<string> GetAnimationNames() =>
        [
            .. base.GetAnimationNames(), ContentAnimator.PRESS, ContentAnimator.SPAWN_FROM_AMULET, ContentAnimator.SPAWN_FROM_BONUS_BOX,
            ContentAnimator.HIT,
        ];

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        PlayAnimation(ContentAnimator.HIT);
        base.PlayHitFirstStage(hit, slot);
    }

    /// <summary>None: charging the targets is what is seen of the end.</summary>
    protected override IEffect? PlayDestroyEffect()
    {
        // The base method is not called, so both events are raised here, one right after the
        // other, with started before destroyed.
        Match3SceneSubmodule.InvokeSlotContentDestroyedEffectStarted(this, CurrentHit);
        Match3SceneSubmodule.InvokeSlotContentDestroyed(this, CurrentHit);
        return null;
    }

    /// <summary>
    /// A second chip that is no bomb, or is null, falls back to the base config.
    /// </summary>
    protected override LocalMixingConfig GetLocalMixingConfig(BaseChip? secondChip) =>
        secondChip is IBomb ? _localMixingWithBombConfig : base.GetLocalMixingConfig(secondChip);

    protected override void PlayAwakeSound() =>
        SoundModule.PlaySound(SessionInfoModule.CurrentSessionInfo?.rule?.IsMegaPinwheelEnabled == true ? _megaAwakeSound : _awakeSound);

    protected override void OnKill()
    {
        base.OnKill();
        // Frees the lock of a ball killed while still marked. It also runs for a ball that holds
        // no lock, so RemoveLocker has to bear that.
        _comeBackLocker.RemoveLocker(this);
    }
}
