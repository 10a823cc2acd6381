/*
 * Makes a line bonus blow in its other direction when a directional explosion from elsewhere on
 * its own line hits it. ApplyHit swaps the pattern, and the effect if there is one, before the
 * base handles the hit. PlayDestroyEffect later reads _isChangeDirection and either turns the
 * bonus by a tween or hides it and lets the base play. OnKill and OnEnable bring back the flag and
 * the visible parts for another use.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A bonus that clears a line, and turns when another one comes along that line.</summary>
public sealed class UskoM4LinearBomb : UskoBombWithPattern
{
    private const int ColumnChip = 1;
    private const int RowChip = 2;

    [Authored] private BlowPattern? _alternativeBlowPattern = null;

    /// <summary>Holds the effect of an explosion in the other direction.</summary>
    [Authored] private SceneObject? _alternativeEffectGo = null;

    /// <summary>Turns the bonus before it goes off in the other direction.</summary>
    [Authored] private ITweenSequenceData? _tweenData = null;

    [Authored] private Transform? _tweenTarget = null;
    [Authored] private SceneObject? _goViewBomb = null;
    private IEffect? _effect;
    private ITweenSequence? _turn;
    private bool _isChangeDirection;

    protected override void OnWake()
    {
        base.OnWake();
        // Stays null without the object or the component; the pattern is then still swapped, but
        // the effect is not.
        _effect = _alternativeEffectGo?.GetComponent<IEffect>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _goViewBomb?.SetActive(true);
    }

    protected override void OnKill()
    {
        _isChangeDirection = false;
        _turn?.Stop();
        _turn = null;
        // A finished turn has switched the target off, and OnEnable does not bring it back.
        _tweenTarget?.SceneObject.SetActive(true);
        base.OnKill();
    }

    protected override IEnumerator ApplyHit(HitInfo hit, Slot slot, double startHitTime, bool isForceDestroyHit)
    {
        if (IsHitAlongOwnLine(hit) && _alternativeBlowPattern is not null)
        {
            // Done before the base gets the hit, so that it works with the new pattern. This
            // method has no yield of its own, so the swap happens at the call and not when the
            // returned routine is first stepped.
            OverrideBlowPattern(_alternativeBlowPattern);
            _isChangeDirection = true;
            if (_effect is not null)
                OverrideDestroyingEffect(_effect);
        }
        return base.ApplyHit(hit, slot, startHitTime, isForceDestroyHit);
    }

    protected override IEffect? PlayDestroyEffect()
    {
        // A changed direction without an authored tween takes the usual way below.
        if (_isChangeDirection && _tweenData is not null)
        {
            _turn = _tweenData.CreateTweenSequence(Transform)
                .OnComplete(() => _tweenTarget?.SceneObject.SetActive(false, "the bonus has turned and gone"))
                .Play(0);
            return null;
        }
        _goViewBomb?.SetActive(false, "the bonus explodes");
        return base.PlayDestroyEffect();
    }

    /// <summary>
    /// The hit must carry the directional flag, and its killer must be another slot among the
    /// points of the bonus's own pattern. For a bonus at (4, 2) whose pattern holds its row, a
    /// killer at (1, 2) counts and one at (4, 5) does not.
    /// </summary>
    private bool IsHitAlongOwnLine(HitInfo hit) =>
        Match3ChipType is RowChip or ColumnChip
        && (hit.Reason & HitReason.BombDirectionExplosion) != 0
        && hit.Killer.OrNone() is { } killer
        && ParentSlot.OrNone() is { } slot && killer != slot
        && BlowPattern.GetPoints(_slots, slot.position).Contains(killer.position);
}

/// <summary>A rocket that clears its row or column.</summary>
public sealed class UskoRocketBonus : UskoBombWithPattern;
