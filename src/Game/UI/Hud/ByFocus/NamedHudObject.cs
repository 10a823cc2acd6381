namespace Orvat.Framework.Gui.Impl;

/// <summary>Is known by the id of a HUD element.</summary>
public class NamedHudObject : HudObject
{
    [Authored, HudElementId] private int _viewId = 0;

    public override int ViewId => _viewId;
}
