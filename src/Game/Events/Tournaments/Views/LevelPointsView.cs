using Engine.UI;
using Orvat.DeveVudodad.Match3;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>Lists what levels bring, by how hard they are.</summary>
public sealed class LevelPointsView : Component
{
    [Authored] private Dictionary<LevelComplexity, Text> _points = [];

    public void Show(Func<LevelComplexity, int> getPoints)
    {
        foreach (var (complexity, text) in _points)
            text.Value = $"+{getPoints(complexity)}";
    }
}
