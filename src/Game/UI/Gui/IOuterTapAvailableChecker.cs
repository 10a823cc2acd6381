namespace Orvat.Framework.Gui;

public interface IOuterTapAvailableChecker
{
    /// <summary>Whether taps outside reach what lies there.</summary>
    bool IsOuterTapAvailable { get; set; }
}
