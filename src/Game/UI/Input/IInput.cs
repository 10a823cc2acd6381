using System.Runtime.CompilerServices;
using Engine.UI;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.Framework.InputModule;

/// <summary>Who has the player's attention, whether input is taken at all, and how the screen lies.</summary>
public interface IInput : IModule
{
    event Action<SimpleOrientation>? OnSimpleScreenOrientationChange;

    event Action<ScreenOrientation>? OnScreenOrientationChange;

    event Action<DeviceOrientation>? OnDeviceOrientationChange;

    /// <summary>Told with width and height in pixels.</summary>
    event Action<int, int>? OnScreenResolutionChange;

    /// <summary>The top of the focus stack.</summary>
    ReadOnlyReactiveProperty<IFocused?> Focused { get; }

    ReadOnlyReactiveProperty<bool> IsRotationLock { get; }

    DeviceOrientation DeviceOrientation { get; }

    ScreenOrientation ScreenOrientation { get; }

    bool IsInputDisabled { get; }

    void LockScreenRotation();

    void UnlockScreenRotation();

    void RegisterFocusTarget(SceneObject target);

    void RegisterFocusTarget(IFocused target);

    void UnregisterFocusTarget(SceneObject target);

    void UnregisterFocusTarget(IFocused target);

    bool IsTargetRegistred(SceneObject target);

    bool IsTargetRegistred(IFocused target);

    /// <summary>Calls do not add up: the last one decides. The log names the caller.</summary>
    void DisableInput([CallerFilePath] string filePath = "", [CallerMemberName] string methodName = "", [CallerLineNumber] int lineNumber = 0);

    void EnableInput([CallerFilePath] string filePath = "", [CallerMemberName] string methodName = "", [CallerLineNumber] int lineNumber = 0);

    void SetInputEnabled(bool value);
}

/// <summary>Gets two-finger pinches and steps of the wheel.</summary>
public interface IScaleHandler
{
    /// <param name="pointers">The two fingers, or the mouse alone. The array is used again for the next call.</param>
    /// <param name="scaleDelta">How many pixels the fingers came closer; below 0 when they moved apart.</param>
    void OnScale(PointerEvent[] pointers, float scaleDelta);
}

/// <summary>Whatever lies at or below it can be touched without being outside the focused window.</summary>
public interface IIgnoreFocusSystem;

public enum SimpleOrientation
{
    Portrait = 0,
    Landscape = 1,
}
