/*
 * Carries the points that IBombBalancePart looks up by id.
 */
namespace Orvat.DeveVudodad.Match3.Impl;

public interface IBombBalanceItem
{
    int Points { get; }
}
