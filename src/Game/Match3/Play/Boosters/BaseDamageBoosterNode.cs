using System.Collections;
using Engine.Reactive;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A booster that comes down on the slot that the player taps.</summary>
public abstract class BaseDamageBoosterNode : BaseImpactNode
{
    /// <summary>A tap so soon after a window still means the button that was there. A booster just bought would be spent by it.</summary>
    private const double SecondsOfCalm = 0.5;

    [Inject] protected Slots _slots = null!;
    [Inject] protected IEnergyFieldsSystem _energyFieldsSystem = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private IFieldActivity _fieldActivity = null!;
    [Authored] protected HitReason _explosionType = HitReason.BoosterDamage;
    [Authored] protected IEffect? _chipDestroyingEffect = null;

    /// <summary>In seconds.</summary>
    [Authored] private float _delayBetweenAnimationAndImpact = 0;

    [Authored] private IEffect? _spawnEffect = null;
    [Authored] private ISoundData? _spawnSound = null;
    [Authored] private ISoundData? _chipDestroyingSound = null;

    private double _windowWentAt = double.NegativeInfinity;

    protected bool IsWindowInTheWay => _viewStack.CurrentGuiItem.CurrentValue is not null || GameTime.Unscaled.Now - _windowWentAt < SecondsOfCalm;

    protected LevelRule Rule => _sessionInfoModule.CurrentSessionInfo!.rule!;

    protected override void OnStart() =>
        _viewStack.CurrentGuiItem.Pairwise().Where(change => change.Current is null).Subscribe(_ => _windowWentAt = GameTime.Unscaled.Now).AddTo(this);

    public override void Cancel()
    {
        base.Cancel();
        _match3SceneSubmodule.OnSlotTap -= OnSlotSelected;
    }

    protected override void ExecuteLogic()
    {
        _match3SceneSubmodule.OnSlotTap -= OnSlotSelected;
        _match3SceneSubmodule.OnSlotTap += OnSlotSelected;
    }

    /// <summary>Ignores what the booster can't be used on.</summary>
    protected abstract void OnSlotSelected(Slot slot);

    protected abstract void PlayLogic(Slot center, Vector3 position);

    /// <summary>Whether a hit does anything there.</summary>
    protected bool CanHit(Slot slot) =>
        GetTarget(slot) is { } target ? slot.HasDestroyableFloorOpenToHits() || !IsRefusedBy(target, slot) : IsEnergyFieldBoundary(slot);

    protected static BaseSlotContent? GetTarget(Slot slot) => slot.GetCurrentContentForHit(isAfterReservedDamage: true, isAfterBoomerangsStrikes: false);

    protected bool IsEnergyFieldBoundary(Slot slot) => _energyFieldsSystem.IsBoundarySlot(slot.X, slot.Y);

    /// <summary>The booster stays in hand. What lies there gives a little, as at any touch, or players wonder whether it is spent.</summary>
    protected void Refuse(Slot slot)
    {
        slot.OnPress();
        Rule.HideHint();
        _match3SceneSubmodule.InvokeBoosterRefused();
    }

    /// <summary>Lets the booster go off. Its button hears of it first.</summary>
    protected void Play(Slot center, Vector3 position)
    {
        InvokePlayingStarted();
        _match3SceneSubmodule.OnSlotTap -= OnSlotSelected;
        _soundModule.PlaySound(_spawnSound);
        // Unlike the button, the rule stays in sight until the level is over.
        Rule.StartRoutine(Land(center, position));
    }

    protected HitInfo CreateHit(Slot killer, bool ignoreLastMatchDate = false) => new(Rule.MatchDate, _explosionType, killer, ignoreLastMatchDate);

    /// <summary>The slot waits for the booster, and its chip stays there.</summary>
    private IEnumerator Land(Slot center, Vector3 position)
    {
        var chip = center.Chip;
        _fieldActivity.Add(this);
        SetWaiting(true);
        try
        {
            _content.EmitEffectAndPlay(_spawnEffect, center.Transform, position);
            if (_delayBetweenAnimationAndImpact > 0)
                yield return new WaitSeconds(_delayBetweenAnimationAndImpact);
        }
        finally
        {
            SetWaiting(false);
            _fieldActivity.Remove(this);
        }
        PlayLogic(center, position);

        void SetWaiting(bool isWaiting)
        {
            center.IsMarkedForBoosterUse = isWaiting;
            if (chip.Exists())
                chip.IsGravityBlocked = isWaiting;
        }
    }

    /// <summary>The booster has reached the field, which settles from here on.</summary>
    protected void BeginImpact(Slot center)
    {
        _match3SceneSubmodule.InvokeBoosterUsed(BoosterId, center.position);
        _soundModule.PlaySound(_chipDestroyingSound);
        Rule.DoCountedPrematch();
    }

    private static bool IsRefusedBy(BaseSlotContent content, Slot slot) =>
        (content is ICanBeBlockedForUseHammer blocker && blocker.IsBlockedForUseHammer(slot)) || (content is UskoRainbowBall ball && !ball.HasTargets());
}
