using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.Cascades.Impl;

/// <summary>Whether the player has yet to collect anything for the event.</summary>
public sealed class IsCascadeUntouched : FrameworkConditionTask<ICascade>
{
    [Inject] private ICascade _cascade = null!;

    protected override bool OnCheck() => _cascade.Collected == 0;
}
