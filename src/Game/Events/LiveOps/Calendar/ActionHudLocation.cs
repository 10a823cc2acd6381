namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Where on the screen a live-ops action has its icon.</summary>
public enum ActionHudLocation
{
    MiddleLeft = 0,
    MiddleRight = 1,
    BottomLeft = 2,
    BottomRight = 3,
}
