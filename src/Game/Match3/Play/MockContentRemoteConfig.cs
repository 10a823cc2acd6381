/*
 * Answers the question of preloading pools with a fixed no.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

public sealed class MockContentRemoteConfig : IContentRemoteConfig
{
    public bool NeedPreloadPoolsByRoutine => false;
}
