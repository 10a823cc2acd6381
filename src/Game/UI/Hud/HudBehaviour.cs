namespace Orvat.Framework.Gui.Impl;

/// <summary>Says what a window wants of the HUD while it is on top.</summary>
public sealed class HudBehaviour : Component, IDataConsumer
{
    [Authored] private HudState? _hudState = null;

    public HudState? HudState => _hudState;

    /// <summary>Whether the state came with the window's data.</summary>
    public bool IsOverride { get; set; }

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<HudState>() is not { } state)
            return;
        _hudState = state;
        IsOverride = true;
    }
}
