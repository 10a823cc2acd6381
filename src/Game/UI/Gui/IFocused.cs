using Engine.UI;

namespace Orvat.Framework.Gui;

/// <summary>Something that can have the player's attention: it is asked first about all that happens outside it.</summary>
public interface IFocused
{
    event Action<IFocused>? OnComponentDisabled;

    SceneObject FocusObject { get; }

    /// <summary>Whether a press outside goes on to what lies under it.</summary>
    bool OuterPressed(PointerEvent pointerEvent);

    /// <summary>Whether a release outside goes on to what lies under it.</summary>
    bool OuterReleased(PointerEvent pointerEvent);
}
