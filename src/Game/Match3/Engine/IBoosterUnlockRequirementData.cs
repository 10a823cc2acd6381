namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>A condition that keeps a booster locked, as content describes it.</summary>
public interface IBoosterUnlockRequirementData;
