using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

/// <summary>The same among the icons of a HUD, which find it and let it show what is new.</summary>
public sealed class WinStreakHudView : BaseWinstreakLevelStartView, IHudView, IHudElementWithReplenishAnimation
{
    [Authored] private HudViewType _hudViewType = HudViewType.WinStreak;

    public HudViewType HudViewType => _hudViewType;
}
