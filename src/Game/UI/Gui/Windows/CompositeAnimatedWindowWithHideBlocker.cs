namespace Orvat.Framework.Gui.Impl;

/// <summary>Cannot be hidden while somebody needs it.</summary>
public class CompositeAnimatedWindowWithHideBlocker : CompositeAnimatedWindow
{
    public bool IsHideBlocked { get; set; }

    public override void Hide()
    {
        if (!IsHideBlocked)
            base.Hide();
    }
}
