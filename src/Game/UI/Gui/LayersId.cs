namespace Orvat.Framework.Gui;

/// <summary>The layers that every scene may show. The numbers say nothing about which lies over which.</summary>
public enum LayersId
{
    Main = 0,
    CrossScene = 1,
    Windows = 2,
    Tutorial = 3,
    HUD = 4,
    Front = 5,
    Cheats = 6,
    PopUp = 7,
}
