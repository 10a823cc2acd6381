namespace Orvat.Framework.Data;

public interface IDiscSpaceUtils
{
    /// <summary>What is free where the game keeps its files, in megabytes.</summary>
    int GetAvailableSpace();
}
