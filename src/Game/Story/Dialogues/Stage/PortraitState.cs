namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>A place on a dialog's stage, or off it.</summary>
public enum PortraitState
{
    Invisible = 1,
    LeftSide = 2,
    RightSide = 3,
    InnerLeftSide = 4,
    InnerRightSide = 5,

    /// <summary>Wherever they are. They only make another face, while the light stays on somebody else.</summary>
    ChangeEmotion = 6,
    MiddleLeftSide = 7,
    MiddleRightSide = 8,
}
