using Orvat.Framework.Gui;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>Tells the pointer events beside it who has the player's attention.</summary>
public sealed class FocusSystem : FrameworkBehaviour<InputModule>
{
    [Inject] private InputModule _module = null!;

    public IFocused? CurentFocused => _module.Focused.CurrentValue;
}

/// <inheritdoc cref="IIgnoreFocusSystem"/>
public sealed class IgnoreFocusSystem : Component, IIgnoreFocusSystem;

/// <summary>Belongs to a window and yet is around it: a tap there leaves the window, and what lies behind feels nothing.</summary>
public sealed class WindowSurroundings : Component;
