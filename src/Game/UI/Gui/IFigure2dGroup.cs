namespace Orvat.Framework.Gui;

/// <summary>Several holes that belong together.</summary>
public interface IFigure2dGroup
{
    IReadOnlyCollection<IFigure2d> GetFigures();
}
