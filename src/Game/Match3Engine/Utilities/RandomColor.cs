namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Takes one of its colours when it wakes.</summary>
public sealed class RandomColor : Component
{
    [Authored] private Color[] _colors = [];

    protected override void OnWake() => throw new NotImplementedException();
}
