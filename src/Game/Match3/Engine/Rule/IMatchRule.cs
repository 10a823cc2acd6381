using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Rules;

/// <summary>The player's moves, to be recorded and played again.</summary>
public interface IMatchRule
{
    event SwapDelegate? OnSwap;

    event TapDelegate? OnTapBonusActivation;

    /// <summary>Asks for no permission.</summary>
    IEnumerator SwapByPlayerRoutine(Int2 from, Int2 to);

    bool ActivateBonusByTap(Int2 target);
}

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

/// <summary>Tells of a swap by its slots.</summary>
public delegate void SwapDelegate(Slot from, Slot to);

/// <summary>Tells of a bonus set off by a tap.</summary>
public delegate void TapDelegate(Slot target);
