using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The shadows of a content, one a side.</summary>
public sealed class EdgeSidesShadowContainer : Component
{
    [Authored] private List<ShadowBySide> _swadowsBySides = [];

    public void Show(IReadOnlySet<Side> sides)
    {
        foreach (var (side, shadow) in _swadowsBySides)
            shadow?.SetActive(sides.Contains(side), "another piece lies on that side");
    }

    /// <summary>What is seen while nothing joins the content there.</summary>
    public record struct ShadowBySide(Side Side, SceneObject? Shadow);
}
