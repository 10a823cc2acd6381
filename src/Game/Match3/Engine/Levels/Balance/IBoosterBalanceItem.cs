namespace Orvat.DeveVudodad.Match3.Impl;

public interface IBoosterBalanceItem
{
    /// <summary>The main stage from which on the player has the booster.</summary>
    int UnlockStage { get; }

    bool IsFreeOnUnlock { get; }
}
