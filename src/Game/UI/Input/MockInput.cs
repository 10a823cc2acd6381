using Orvat.Framework.Gui;
using R3;

namespace Orvat.Framework.InputModule;

/// <summary>Has no focus and switches nothing off, for scenes that are tried out by themselves.</summary>
public sealed class MockInput : IInput
{
    private readonly ReactiveProperty<IFocused?> _focused = new();
    private readonly ReactiveProperty<bool> _isRotationLock = new();

#pragma warning disable CS0067 // Nothing ever changes here.
    public event Action<SimpleOrientation>? OnSimpleScreenOrientationChange;

    public event Action<ScreenOrientation>? OnScreenOrientationChange;

    public event Action<DeviceOrientation>? OnDeviceOrientationChange;

    public event Action<int, int>? OnScreenResolutionChange;
#pragma warning restore CS0067

    public ReadOnlyReactiveProperty<IFocused?> Focused => _focused;

    public ReadOnlyReactiveProperty<bool> IsRotationLock => _isRotationLock;

    public DeviceOrientation DeviceOrientation => Screen.DeviceOrientation;

    public ScreenOrientation ScreenOrientation => Screen.Orientation;

    public bool IsInputDisabled => false;

    public void LockScreenRotation()
    {
    }

    public void UnlockScreenRotation()
    {
    }

    public void RegisterFocusTarget(SceneObject target)
    {
    }

    public void RegisterFocusTarget(IFocused target)
    {
    }

    public void UnregisterFocusTarget(SceneObject target)
    {
    }

    public void UnregisterFocusTarget(IFocused target)
    {
    }

    public bool IsTargetRegistred(SceneObject target) => false;

    public bool IsTargetRegistred(IFocused target) => false;

    public void DisableInput(string filePath = "", string methodName = "", int lineNumber = 0)
    {
    }

    public void EnableInput(string filePath = "", string methodName = "", int lineNumber = 0)
    {
    }

    public void SetInputEnabled(bool value)
    {
    }
}
