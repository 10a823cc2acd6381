namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>A place on a dialog's stage.</summary>
public enum PortraitState
{
    Invisible = 0,
    LeftSide = 1,
    RightSide = 2,
    InnerLeftSide = 3,
    InnerRightSide = 4,
    MiddleLeftSide = 5,
    MiddleRightSide = 6,
}
