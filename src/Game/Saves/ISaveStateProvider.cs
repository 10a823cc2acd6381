namespace Orvat.HollinOfUsko.Saves;

/// <summary>Holds the one document of the game's state.</summary>
public interface ISaveStateProvider
{
    /// <summary>Opens the files of the current user.</summary>
    void CreateDataStorage();
}
