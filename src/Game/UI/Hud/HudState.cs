namespace Orvat.Framework.Gui;

/// <summary>Which elements of the HUD are seen and can be touched. It leaves those alone that it does not name.</summary>
public sealed class HudState : IdMapAsset<HudElementState>
{
    public override Type AttributeType => typeof(HudElementIdAttribute);
}
