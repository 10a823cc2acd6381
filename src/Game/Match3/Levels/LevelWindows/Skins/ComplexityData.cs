using Orvat.DeveVudodad.Match3;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>What a part of a window looks like for levels of one difficulty.</summary>
public sealed class ComplexityData<T>
{
    [Authored] private LevelComplexity _complexity = LevelComplexity.Normal;
    [Authored] private T? _data = default;

    public LevelComplexity Complexity => _complexity;

    public T? Data => _data;
}
