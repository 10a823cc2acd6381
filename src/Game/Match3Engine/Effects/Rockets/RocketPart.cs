/*
 * Represents one rocket with a body that flies to a destination. The two Fly overloads differ only
 * in taking an easing or a curve. Its three events pass the rocket itself, so one handler can
 * serve several rockets and still tell them apart.
 */
using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>One rocket of an explosion.</summary>
public sealed class RocketPart : ILiveContent
{
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private Slots _slots = null!;
    [Authored] private SceneObject _body = null!;

    public event Action<Slot, RocketPart>? OnEffectHitSlot;
    public event Action<RocketPart>? OnEffectComplete;
    public event Action<RocketPart>? OnLeftField;

    /// <summary>
    /// Set from outside; BaseRocketsExplodeEffect.SideSortingOrder gives the order of the sides.
    /// </summary>
    public int RocketNumber { get; set; }

    public void Fly(Vector3 destination, float duration, Ease ease, float xOffset, float yOffset) => throw new NotImplementedException();

    public void Fly(Vector3 destination, float duration, Curve easeCurve, float xOffset, float yOffset) =>
        throw new NotImplementedException();

    public void SetActiveBody(bool enable) => _body.SetActive(enable);

    /// <summary>
    /// Touches the transform of the body alone, so RocketNumber and the event subscriptions stay as
    /// they were.
    /// </summary>
    public void ResetBodyTransform() => _body.Transform.Reset();

    public void InvokeLeftField() => throw new NotImplementedException();
}
