using System.Runtime.CompilerServices;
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
