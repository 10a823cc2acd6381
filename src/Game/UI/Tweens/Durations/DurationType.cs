/*
 * Tells DurationData whether to use its seconds or its share of the root.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public enum DurationType
{
    Time = 0,
    Dependent = 2,
}
