using System.Runtime.CompilerServices;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.Framework.InputModule.Impl;

/// <inheritdoc cref="IInput"/>
public sealed class InputModule : IInput, IDisposable
{
    private readonly List<IFocused> _focusStack = new(8);
    private readonly ReactiveProperty<IFocused?> _focused = new();
    private readonly ReactiveProperty<bool> _isRotationLock = new();
    private readonly IGui _guiModule;
    private readonly InputResourcesProvider _inputResourcesProvider;
    private readonly IView? _screenChangeEffectView;
    private readonly IDisposable _checkForChangeSubscription;

    private Vector2 _screenSize = Screen.Size;
    private SimpleOrientation _simpleScreenOrientation;
    private SceneObject? _eventSystem;
    private GestureInputModule? _gestureInputModule;

    public InputModule(IGui guiModule, InputResourcesProvider inputResourcesProvider)
    {
        _guiModule = guiModule;
        _inputResourcesProvider = inputResourcesProvider;
        DeviceOrientation = Screen.DeviceOrientation;
        _simpleScreenOrientation = SimpleScreenOrientation.GetSimpleScreenOrientation(GetScreenByDeviceOrientation());
        _checkForChangeSubscription = FrameLoop.Subscribe(FramePhase.Update, CheckForChange, FrameOrder.InputEvents);
        if (inputResourcesProvider.OrientationChangeCover is { } cover)
            _screenChangeEffectView = guiModule.CreateView(cover, (int)LayersId.CrossScene);
    }

    public event Action<SimpleOrientation>? OnSimpleScreenOrientationChange;

    public event Action<ScreenOrientation>? OnScreenOrientationChange;

    public event Action<DeviceOrientation>? OnDeviceOrientationChange;

    public event Action<int, int>? OnScreenResolutionChange;

    public ReadOnlyReactiveProperty<IFocused?> Focused => _focused;

    public ReadOnlyReactiveProperty<bool> IsRotationLock => _isRotationLock;

    public DeviceOrientation DeviceOrientation { get; private set; }

    /// <summary>Unknown until the first frame has told everyone.</summary>
    public ScreenOrientation ScreenOrientation { get; private set; }

    public bool IsInputDisabled => _gestureInputModule is { IsInputDisabled: true };

    /// <summary>Who has the focus comes last.</summary>
    public IReadOnlyList<IFocused> FocusStack => _focusStack;

    [Inject]
    public void Init(IInstantiator container)
    {
        if (_inputResourcesProvider.EventSystem is not { } template)
            return;
        _eventSystem = container.Create(template);
        _eventSystem.KeepAcrossScenes();
        _gestureInputModule = _eventSystem.GetComponent<GestureInputModule>();
    }

    public void Dispose()
    {
        _checkForChangeSubscription.Dispose();
        if (_screenChangeEffectView is not null)
            _guiModule.RemoveView(_screenChangeEffectView);
        _eventSystem.OrNone()?.Destroy();
    }

    public void RegisterFocusTarget(SceneObject target) =>
        RegisterFocusTarget(target.GetComponent<IFocused>() ?? target.AddComponent<DefaultFocused>());

    public void RegisterFocusTarget(IFocused target)
    {
        if (_focusStack.Contains(target))
        {
            Log.Error($"Object {target} already registered");
            return;
        }
        target.OnComponentDisabled += OnComponentDisabledFocusedObjectHandler;
        if (target is CameraFocused && _focusStack.Count > 0)
        {
            _focusStack.Insert(0, target);
            return;
        }
        _focusStack.Add(target);
        _focused.Value = target;
    }

    public void UnregisterFocusTarget(SceneObject target)
    {
        if (!target.Exists())
            Log.Error($"Object {target} not focused");
        else if (target.GetComponent<IFocused>() is { } focused)
            UnregisterFocusTarget(focused);
        else
            Log.Error($"Object {target} not registered");
    }

    public void UnregisterFocusTarget(IFocused target)
    {
        if (_focusStack.Contains(target))
            OnComponentDisabledFocusedObjectHandler(target);
        else
            Log.Error($"Object {target} not registered");
    }

    public bool IsTargetRegistred(SceneObject target) => target.GetComponent<IFocused>() is { } focused && IsTargetRegistred(focused);

    public bool IsTargetRegistred(IFocused target) => _focusStack.Contains(target);

    public void DisableInput([CallerFilePath] string filePath = "", [CallerMemberName] string methodName = "", [CallerLineNumber] int lineNumber = 0)
    {
        Log.Info($"#{nameof(InputModule)}# - Disable | {methodName} | {lineNumber} | {filePath}");
        SetInputEnabled(false);
    }

    public void EnableInput([CallerFilePath] string filePath = "", [CallerMemberName] string methodName = "", [CallerLineNumber] int lineNumber = 0)
    {
        Log.Info($"#{nameof(InputModule)}# - Enable | {methodName} | {lineNumber} | {filePath}");
        SetInputEnabled(true);
    }

    public void SetInputEnabled(bool value)
    {
        if (_gestureInputModule is not null)
            _gestureInputModule.IsInputDisabled = !value;
    }

    public void LockScreenRotation() => ChangeLockStatus(true);

    public void UnlockScreenRotation() => ChangeLockStatus(false);

    public void ForceLockScreenOrientation() => SetScreenRotationLockStatus(true);

    public void ForceUnLockScreenOrientation() => SetScreenRotationLockStatus(false);

    private void OnComponentDisabledFocusedObjectHandler(IFocused target)
    {
        target.OnComponentDisabled -= OnComponentDisabledFocusedObjectHandler;
        _focusStack.Remove(target);
        _focused.Value = _focusStack.Count > 0 ? _focusStack[^1] : null;
    }

    private void ChangeLockStatus(bool isLocked)
    {
        if (isLocked != _isRotationLock.Value)
            SetScreenRotationLockStatus(isLocked);
    }

    private void SetScreenRotationLockStatus(bool isLocked)
    {
        _isRotationLock.Value = isLocked;
        // First the screen turns to where the device is, then it may turn on.
        Screen.RequestedOrientation = GetScreenByDeviceOrientation();
        if (!isLocked)
            Screen.RequestedOrientation = ScreenOrientation.AutoRotation;
    }

    /// <summary>How the screen stands once it has followed the device, as far as it may.</summary>
    private ScreenOrientation GetScreenByDeviceOrientation()
    {
        var wanted = (ScreenOrientation)Screen.DeviceOrientation;
        return !_isRotationLock.Value && Screen.CanTurnTo(wanted) ? wanted : ScreenOrientation;
    }

    private void CheckForChange()
    {
        if (Screen.Size != _screenSize)
        {
            _screenSize = Screen.Size;
            OnScreenResolutionChange?.Invoke((int)_screenSize.X, (int)_screenSize.Y);
        }
        var device = Screen.DeviceOrientation;
        if (device is not (DeviceOrientation.Unknown or DeviceOrientation.FaceUp or DeviceOrientation.FaceDown) && device != DeviceOrientation)
        {
            DeviceOrientation = device;
            OnDeviceOrientationChange?.Invoke(device);
        }
        var screen = GetScreenByDeviceOrientation();
        if (screen == ScreenOrientation || screen != Screen.Orientation)
            return;
        ScreenOrientation = screen;
        OnScreenOrientationChange?.Invoke(screen);
        if (SimpleScreenOrientation.GetSimpleScreenOrientation(screen) == _simpleScreenOrientation)
            return;
        _simpleScreenOrientation = SimpleScreenOrientation.GetSimpleScreenOrientation(screen);
        OnSimpleScreenOrientationChange?.Invoke(_simpleScreenOrientation);
    }
}
