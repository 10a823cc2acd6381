namespace Orvat.Framework.Gui;

/// <summary>The shape of a hole in the shadow that a tutorial casts.</summary>
public interface IFigure2d
{
    /// <summary>Whether the shadow still catches fingers inside it.</summary>
    bool IsFakeHole { get; }

    /// <summary>A closed line around the hole, in the shadow's own coordinates.</summary>
    Vector2[] GetContourPoints();
}

/// <summary>Several holes that belong together.</summary>
public interface IFigure2dGroup
{
    IReadOnlyCollection<IFigure2d> GetFigures();
}
