namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Something that the player has to reach before a booster is theirs.</summary>
public interface IBoosterUnlockRequirement
{
    bool CanComplete { get; }
}
