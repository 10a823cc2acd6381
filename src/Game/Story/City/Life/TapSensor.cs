using Engine.UI;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Feels the player's finger, for whatever moves its object.</summary>
public sealed class TapSensor : Component, IPointerClick
{
    private int _frame = -1;

    /// <summary>In this frame.</summary>
    public bool IsTapped => _frame == GameTime.Frame;

    public void OnPointerClick(PointerEvent what) => _frame = GameTime.Frame;
}
