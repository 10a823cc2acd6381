using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>What a finger or the mouse does, seen together with the other fingers and the focus.</summary>
public sealed class GestureEventData(int pointerId) : PointerEvent(pointerId)
{
    /// <summary>How many pixels the fingers came closer in the last step of a pinch.</summary>
    public float ScaleDelta { get; set; }

    /// <summary>Whether the pointer was outside the focused target when it last went down or up.</summary>
    public bool IsOuterFocus { get; set; }

    /// <summary>Who had the focus, and was fully there, when the pointer went down.</summary>
    public IFocused? PressFocused { get; set; }

    /// <summary>How far all fingers that drag the same thing move it in this frame.</summary>
    public Vector2 SharedDelta { get; set; }

    /// <summary>What a pinch with this finger scales.</summary>
    public SceneObject? PointerScale { get; set; }
}
