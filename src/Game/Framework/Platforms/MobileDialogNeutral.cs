/*
 * Puts a title, a message and three labelled answers into a window that closes itself once
 * answered. NativeDialog creates it and calls SetUp right after, which stores the callbacks. The
 * three answers and Escape all end in Answer.
 */
using Engine.UI;

namespace Orvat.Framework.Platforms;

/// <summary>The window of a <see cref="NativeDialog"/>, there until the player answers, or leaves it by Escape.</summary>
public sealed class MobileDialogNeutral : Component
{
    [Authored] private Text? _title = null;
    [Authored] private Text? _message = null;
    [Authored] private Text? _accept = null;
    [Authored] private Text? _neutral = null;
    [Authored] private Text? _decline = null;

    private Action? _acceptAction;
    private Action? _neutralAction;
    private Action? _declineAction;
    private IDisposable? _escape;

    /// <summary>
    /// Every authored text must be assigned in the template, or this throws a null reference. The
    /// actions may be null.
    /// </summary>
    public void SetUp(
        string title,
        string message,
        string accept,
        string neutral,
        string decline,
        Action? acceptAction,
        Action? neutralAction,
        Action? declineAction)
    {
        _title!.Value = title;
        _message!.Value = message;
        _accept!.Value = accept;
        _neutral!.Value = neutral;
        _decline!.Value = decline;
        _acceptAction = acceptAction;
        _neutralAction = neutralAction;
        _declineAction = declineAction;
    }

    public void OnAcceptCallBack() => Answer(_acceptAction);

    public void OnNeutralCallBack() => Answer(_neutralAction);

    public void OnDeclineCallBack() => Answer(_declineAction);

    // Before anything behind the dialog hears of the key.
    protected override void OnEnable() => _escape = FrameLoop.Subscribe(FramePhase.Update, LeaveByEscape, order: -2);

    protected override void OnDisable() => _escape?.Dispose();

    private void LeaveByEscape()
    {
        if (!Input.WentDown(Key.Escape))
            return;
        // Works with the early order of the subscription: the key is taken before later
        // subscribers run.
        Input.TakeKeys();
        Answer(null);
    }

    private void Answer(Action? action)
    {
        // The window is destroyed before the action runs, so an exception in the action can't keep
        // it open. Escape passes null and only closes.
        SceneObject.Destroy();
        action?.Invoke();
    }
}
