using Orvat.Framework.Gui;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Hears what the player's fingers brought about.</summary>
public interface IInputListener
{
    void PointClick(SceneObject target);

    void OuterPressed(IFocused focused);

    void OuterReleased(IFocused focused);
}
