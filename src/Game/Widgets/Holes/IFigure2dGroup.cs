namespace Orvat.Framework.Gui;

/// <summary>Several holes together.</summary>
public interface IFigure2dGroup
{
    IReadOnlyList<IFigure2d> GetFigures();
}
