namespace Orvat.HollinOfUsko.Gui;

public interface IHudView
{
    HudViewType HudViewType { get; }
}

/// <summary>An icon of the HUD that others find by what it stands for.</summary>
public class HudView : Component, IHudView
{
    [Authored] private HudViewType _hudViewType = HudViewType.BattlePass;

    public HudViewType HudViewType => _hudViewType;
}
