/*
 * Declares a start and an apply step for appearing and the same pair for hiding, tuned by the
 * match settings. The content may be null in all four, so the content of an empty slot can be
 * passed without a check.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Lets contents slide into view from behind a mask.</summary>
public sealed class TouchAndFeelAppearingSystem(MatchThreeSettings settings) : IAppearingSystem
{
    public void StartAppearing(BaseSlotContent? content) => throw new NotImplementedException();

    public void StartHiding(BaseSlotContent? content) => throw new NotImplementedException();

    /// <summary>
    /// Hiding has no such flag: here the caller decides on each call whether the progress is worked
    /// out anew.
    /// </summary>
    public void ApplyAppearing(BaseSlotContent? content, bool needRecalculateAppearingProgress) => throw new NotImplementedException();

    public void ApplyHiding(BaseSlotContent? content) => throw new NotImplementedException();
}
