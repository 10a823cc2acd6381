/*
 * Grants no extra moves, whatever number of fails is passed in.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

public sealed class MockExtraMovesModule : IExtraMovesModule
{
    public int GetExtraMovesByFailsCount(int failsCount) => 0;
}
