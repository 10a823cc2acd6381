/*
 * Grants no extra moves, however often the player has failed.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Gallery.Levels;

internal sealed class NoExtraMoves : IExtraMovesModule
{
    public int GetExtraMovesByFailsCount(int failsCount) => 0;
}
