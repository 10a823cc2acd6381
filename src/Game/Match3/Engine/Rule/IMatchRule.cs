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
