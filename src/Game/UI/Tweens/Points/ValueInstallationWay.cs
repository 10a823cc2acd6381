namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>What a point does with the value before it.</summary>
public enum ValueInstallationWay
{
    Set = 0,
    Add = 1,
    Multiply = 2,
}
