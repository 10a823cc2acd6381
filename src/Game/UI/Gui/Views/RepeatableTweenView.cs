namespace Orvat.Framework.Gui.Impl;

/// <summary>Plays its animation anew each time it is asked to show or hide, whatever state it is in.</summary>
public sealed class RepeatableTweenView : TweenView
{
    [Authored] private Repeat _canRepeat = Repeat.None;

    public override void Show()
    {
        if (!_canRepeat.HasFlag(Repeat.Show))
        {
            base.Show();
            return;
        }
        StopProcess(ViewState.Showing);
        StartShowProcess();
    }

    public override void Hide()
    {
        if (!_canRepeat.HasFlag(Repeat.Hide))
        {
            base.Hide();
            return;
        }
        StopProcess(ViewState.Hiding);
        StartHideProcess();
    }
}

[Flags]
public enum Repeat
{
    None = 0,
    Show = 1,
    Hide = 2,
}
