using Orvat.Framework.Gui;
using Orvat.Framework.Tracker;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Hears what the player's fingers brought about.</summary>
public interface IInputListener
{
    void PointClick(SceneObject target);

    void OuterPressed(IFocused focused);

    void OuterReleased(IFocused focused);
}

/// <summary>Writes clicks, and touches outside the focused target, on the track that is being recorded.</summary>
public sealed class InputListener : FrameworkBehaviour<InputModule>, IInputListener
{
    [Inject] private ITracker _tracker = null!;

    public void PointClick(SceneObject target) => _tracker.RegisterEvent(target.Path, new ClickBehavioralEvent());

    public void OuterPressed(IFocused focused) => _tracker.RegisterEvent(focused.FocusObject.Path, new OuterPressedBehavioralEvent());

    public void OuterReleased(IFocused focused) => _tracker.RegisterEvent(focused.FocusObject.Path, new OuterReleasedBehavioralEvent());
}
