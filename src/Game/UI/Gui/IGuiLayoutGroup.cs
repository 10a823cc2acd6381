namespace Orvat.Framework.Gui;

public interface IGuiLayoutGroup
{
    /// <summary>Puts everything in its place at once.</summary>
    void RebuildLayout();
}
