namespace Orvat.Framework.Gui.Impl;

/// <summary>Is gone at once when it is hidden before it was fully shown.</summary>
public class TweenViewWithInstantHide : TweenView
{
    public override void Hide()
    {
        if (State.CurrentValue == ViewState.Showing)
            InstantHide();
        else
            base.Hide();
    }
}
