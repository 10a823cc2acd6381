/*
 * Declares the steps of a glitter pass over slot contents: a wave set-up, a call for one content
 * with an optional callback, and a completion flag to poll.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets contents glitter, each once a pass.</summary>
public sealed class ContentGlittingPlayer(SessionInfo sessionInfo)
{
    public bool IsComplete => throw new NotImplementedException();

    public void InitWave() => throw new NotImplementedException();

    public void ProcessContentGlitting(BaseSlotContent content, Action? onComplete) => throw new NotImplementedException();
}
