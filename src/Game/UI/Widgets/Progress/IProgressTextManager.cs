namespace Orvat.Framework.Gui;

/// <summary>Writes the value of the progress bar beside it.</summary>
public interface IProgressTextManager
{
    /// <summary>What a full bar counts for, such as 100 for percent.</summary>
    float MultiplierOfProgress { get; set; }
}
