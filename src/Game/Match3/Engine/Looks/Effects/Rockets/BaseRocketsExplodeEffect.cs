using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An explosion that sends rockets over the field.</summary>
public abstract class BaseRocketsExplodeEffect : ParticleEffect
{
    [Authored] private int _maxCountSlotsForFlyRocket = 15;
    [Authored] private bool _isOverrideActionHit = true;
    [Authored] private Ease _ease = default;

    /// <summary>In place of the easing.</summary>
    [Authored] private Curve? _easeCurve = null;

    private int _countFlayingRockets;
    private int _countRocketsInsideField;
    private bool _isParticlesLifeOver;

    public event Action<Slot, RocketPart>? OnEffectHitSlot;
    public event Action? OnAllRocketPartsLeftField;

    /// <summary>The order in which the rockets are numbered.</summary>
    public static IReadOnlyList<Side> SideSortingOrder { get; } = [Side.Right, Side.Top, Side.Left, Side.Bottom];

    /// <summary>The owner hits the slots that the rockets pass.</summary>
    public virtual bool IsOverrideActionHit => _isOverrideActionHit;

    public bool IsEaseCurve => _easeCurve is not null;

    protected virtual float RocketFlyDuration => Match3SceneSubmodule.M3Settings.RocketFlyDuration;

    public override void Stop()
    {
        foreach (var rocket in SideSortingOrder.SelectMany(GetRockets))
            rocket.StopFlight();
        base.Stop();
    }

    /// <summary>The rockets of a side, from left to right or from below.</summary>
    protected abstract IReadOnlyList<RocketPart> GetRockets(Side side);

    /// <summary>How far beside the explosion's middle a rocket flies, in slots.</summary>
    protected virtual float GetOffset(Side side, int rocketIndex) => 0;

    protected override void Logic()
    {
        _isParticlesLifeOver = false;
        _countFlayingRockets = 0;
        base.Logic();
        // The explosion may be over within its launch.
        if (!IsStarted)
            return;
        var rockets = SideSortingOrder.SelectMany(side => GetRockets(side).Select((rocket, index) => (side, rocket, index))).ToList();
        _countFlayingRockets = _countRocketsInsideField = rockets.Count;
        foreach (var (side, rocket, index) in rockets)
        {
            rocket.ResetBodyTransform();
            rocket.SetActiveBody(true);
            Launch(rocket, side, GetOffset(side, index) * Match3SceneSubmodule.M3Settings.SlotSize);
        }
    }

    /// <summary>The explosion is over with its last rocket, or else slots on the way would be left out.</summary>
    protected override void Complete()
    {
        _isParticlesLifeOver = true;
        if (_countFlayingRockets < 1)
            base.Complete();
    }

    protected override void OnWake()
    {
        base.OnWake();
        var number = 0;
        foreach (var rocket in SideSortingOrder.SelectMany(GetRockets))
        {
            rocket.RocketNumber = number++;
            rocket.OnEffectHitSlot += (slot, part) => OnEffectHitSlot?.Invoke(slot, part);
            rocket.OnEffectComplete += _ => OnRocketComplete();
            rocket.OnLeftField += _ => OnRocketLeftField();
        }
    }

    private void Launch(RocketPart rocket, Side side, float offset)
    {
        var way = SideUtils.ToInt2(side).ToVector2().To3D() * (Match3SceneSubmodule.M3Settings.SlotSize * _maxCountSlotsForFlyRocket);
        var (x, y) = side is Side.Top or Side.Bottom ? (offset, 0f) : (0f, offset);
        if (_easeCurve is not null)
            rocket.Fly(way, RocketFlyDuration, _easeCurve, x, y);
        else
            rocket.Fly(way, RocketFlyDuration, _ease, x, y);
    }

    private void OnRocketComplete()
    {
        _countFlayingRockets--;
        if (_isParticlesLifeOver)
            Complete();
    }

    private void OnRocketLeftField()
    {
        if (--_countRocketsInsideField == 0)
            OnAllRocketPartsLeftField?.Invoke();
    }
}
