namespace Bench;

/// <summary>One figure of how the engine does: a ratio or a count taken in one run, so that a busy machine does not matter.</summary>
internal interface IFigure
{
    string Name { get; }

    double Measure();
}
