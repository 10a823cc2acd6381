using Engine.UI;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Where a tap anywhere leads on, Escape does too, and with a <see cref="MainButton"/> Enter and Space.</summary>
public sealed class TapByKeys : Control, ISubmit
{
    public void OnSubmit(UIEvent what) => Tap();

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Escape))
            Tap();
    }

    private void Tap()
    {
        if (IsInReach)
            Events.Send(SceneObject, new PointerEvent(Input.MousePointerId), static (IPointerClick handler, PointerEvent what) => handler.OnPointerClick(what));
    }
}
