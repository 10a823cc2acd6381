namespace Orvat.HollinOfUsko.Gui;

public interface IHudView
{
    HudViewType HudViewType { get; }
}
