/*
 * Turns off the preloading of pools by routine.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Gallery.Levels;

internal sealed class PoolsAtOnce : IContentRemoteConfig
{
    public bool NeedPreloadPoolsByRoutine => false;
}
