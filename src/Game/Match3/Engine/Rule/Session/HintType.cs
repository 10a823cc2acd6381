namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Where a hint at a goal is seen. They play in this order.</summary>
public enum HintType
{
    TargetCounter = 0,
    Field = 1,
}
