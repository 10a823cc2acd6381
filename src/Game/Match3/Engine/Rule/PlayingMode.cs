namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>What the level does now. The numbers have gaps.</summary>
public enum PlayingMode
{
    /// <summary>The field is at rest and the player may move.</summary>
    Wait = 2,
    /// <summary>Chips match, fall and explode.</summary>
    Matching = 3,
    TargetChecking = 6,
    Shuffle = 7,
    /// <summary>Are moves left?</summary>
    ResourceChecking = 8,
    /// <summary>The final blast.</summary>
    Bonus = 9,
    YouWin = 10,
    YouLose = 11,
    /// <summary>No move is left; the player may get more.</summary>
    ExtraMoves = 13,
}
