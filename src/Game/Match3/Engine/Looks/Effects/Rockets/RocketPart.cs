/*
 * Flies a rocket's body along a row or column and reports what it passes. The public Fly methods
 * build a tween, and the private one resets the state and plays it. While it runs, OnUpdate
 * compares the body's slot with the last one seen and raises OnEffectHitSlot for each slot
 * between. A flight that is not stopped reports once that it left the field and then that it is
 * complete; StopFlight ends it without either. Handlers may stop the flight, so _flight is checked
 * again after events.
 */
using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>One rocket of an explosion.</summary>
public sealed class RocketPart : ILiveContent
{
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private Slots _slots = null!;
    [Authored] private SceneObject _body = null!;
    private Tween? _flight;
    private Int2 _lastFlySlotCoords;
    private bool _wasLeftFieldEventInvoked;

    /// <summary>For each slot that the rocket comes to, in the order of its way.</summary>
    public event Action<Slot, RocketPart>? OnEffectHitSlot;

    public event Action<RocketPart>? OnEffectComplete;
    public event Action<RocketPart>? OnLeftField;

    /// <summary>
    /// Given by the explosion in its order of sides: with one rocket a side, right is 0, top 1,
    /// left 2 and bottom 3.
    /// </summary>
    public int RocketNumber { get; set; }

    /// <summary>
    /// The destination is local to the body's parent. The body should be reset before, as the tween
    /// starts where it is.
    /// </summary>
    public void Fly(Vector3 destination, float duration, Ease ease, float xOffset, float yOffset) =>
        Fly(_body.Transform.MoveLocalTo(destination, duration).With(ease), xOffset, yOffset);

    public void Fly(Vector3 destination, float duration, Curve easeCurve, float xOffset, float yOffset)
    {
        var flight = _body.Transform.MoveLocalTo(destination, duration).With(Ease.Custom);
        flight.EaseCurve = easeCurve.At;
        Fly(flight, xOffset, yOffset);
    }

    public void SetActiveBody(bool enable) => _body.SetActive(enable, "the rocket does not fly");

    public void ResetBodyTransform() => _body.Transform.Reset();

    public void InvokeLeftField()
    {
        // Set before the event, so that the flight does not report this again.
        _wasLeftFieldEventInvoked = true;
        OnLeftField?.Invoke(this);
    }

    /// <summary>Ends the flight where it is, without a word.</summary>
    public void StopFlight()
    {
        _flight?.Kill();
        _flight = null;
    }

    protected override void OnUpdate()
    {
        if (_flight is null)
            return;
        var coords = GetBodyCoords();
        var way = coords - _lastFlySlotCoords;
        if (way == Int2.Zero)
            return;
        // Slots can be counted only along one axis. On a slanted way nothing is hit and the last
        // coordinates stay.
        if (way.x != 0 && way.y != 0)
        {
            Log.Exception(new InvalidOperationException(
                "#RocketPart# Unable to calculate damaged slots coords because rocket flies by non straight direction!"));
            return;
        }
        var direction = new Int2(Math.Sign(way.x), Math.Sign(way.y));
        var passed = _lastFlySlotCoords;
        // Stored before the hits, so that an update caused by a handler does not report the same
        // slots again. From (2, 5) to (5, 5) the loop hits (3, 5), (4, 5) and (5, 5), however few
        // frames that took; the starting slot is not hit.
        _lastFlySlotCoords = coords;
        // A hit may end the explosion.
        while (passed != coords && _flight is not null)
        {
            passed += direction;
            if (_slots.TryGetSlot(passed, out var slot))
                OnEffectHitSlot?.Invoke(slot, this);
        }
        // A rocket that starts outside and flies towards the field has not left it yet.
        if (!_wasLeftFieldEventInvoked && !_slots.IsInDesignFieldRect(coords) && !IsDirectedToFieldRect(coords, direction))
            InvokeLeftField();
    }

    protected override void OnSceneObjectDestroyed()
    {
        StopFlight();
        base.OnSceneObjectDestroyed();
    }

    private void Fly(Tween flight, float xOffset, float yOffset)
    {
        StopFlight();
        _wasLeftFieldEventInvoked = false;
        // The offset moves the rocket itself and the tween its body, so the two don't disturb each
        // other. The starting slot is read afterwards, or the shift would count as way.
        Transform.LocalPosition = new Vector3(xOffset, yOffset, 0);
        _lastFlySlotCoords = GetBodyCoords();
        _flight = flight;
        flight.Completed += () =>
        {
            // The last stretch of the way counts too.
            OnUpdate();
            // A way that ends inside the field counts as left too, so that the explosion's count
            // of rockets reaches zero.
            if (!_wasLeftFieldEventInvoked && _flight is not null)
                InvokeLeftField();
            if (_flight is null)
                return;
            // Cleared before the event, so that a handler may start the next flight.
            _flight = null;
            SetActiveBody(false);
            OnEffectComplete?.Invoke(this);
        };
        flight.Play();
    }

    private Int2 GetBodyCoords() => _match3Field.GetSlotCoordsByPosition(_body.Transform.Position);

    /// <summary>Whether the field still lies ahead.</summary>
    private bool IsDirectedToFieldRect(Int2 coords, Int2 direction)
    {
        if (SessionInfoModule.CurrentSessionInfo?.Design is not { } design)
        {
            Log.Exception(new InvalidOperationException("#RocketPart# Unable to determine direction to field because design is unavailable"));
            return false;
        }
        const int Far = 1 << 20;
        // Stretches the way far beyond the field and tests the box around it. In a 9 by 9 field,
        // (-2, 4) going right crosses the field, but (10, 4) going right does not.
        var end = coords + direction * Far;
        return Utils.IsRectsCrossed(
            new Int2(Math.Min(coords.x, end.x), Math.Min(coords.y, end.y)),
            new Int2(Math.Max(coords.x, end.x), Math.Max(coords.y, end.y)),
            Int2.Zero,
            design.fieldSize);
    }
}
