using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>Opens only when the icon has something to say.</summary>
public sealed class TournamentBubbleHint : BubbleHint
{
    public void Show(string text, TextAlignment alignment)
    {
        SetTextAlignment(alignment);
        SetHintText(text);
        base.ShowBubbleHint();
    }

    protected override void ShowBubbleHint()
    {
    }
}
