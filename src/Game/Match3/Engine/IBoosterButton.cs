namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>A booster button of the level.</summary>
public interface IBoosterButton
{
    void Deactivate();
}

/// <summary>Something that the player has to reach before a booster is theirs.</summary>
public interface IBoosterUnlockRequirement
{
    bool CanComplete { get; }
}

/// <summary>A condition that keeps a booster locked, as content describes it.</summary>
public interface IBoosterUnlockRequirementData;
