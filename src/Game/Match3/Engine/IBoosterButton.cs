using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>A booster button of the level.</summary>
public interface IBoosterButton
{
    /// <summary>What the player could use now; none if it has run out or is still locked.</summary>
    IToken? TokenAtHand { get; }

    /// <summary>As if the player pressed it, once they can.</summary>
    void Choose();

    void Deactivate();
}

/// <summary>Something that the player has to reach before a booster is theirs.</summary>
public interface IBoosterUnlockRequirement
{
    bool CanComplete { get; }
}

/// <summary>A condition that keeps a booster locked, as content describes it.</summary>
public interface IBoosterUnlockRequirementData;
