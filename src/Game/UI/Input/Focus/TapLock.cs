using Engine.UI;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>While its object has the focus, nothing else feels a tap.</summary>
public sealed class TapLock : DefaultFocused
{
    public override bool OuterPressed(PointerEvent pointerEvent) => false;

    public override bool OuterReleased(PointerEvent pointerEvent) => false;
}
