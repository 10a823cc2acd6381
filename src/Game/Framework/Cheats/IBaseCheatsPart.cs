namespace Orvat.Framework.Cheats;

/// <summary>Holds the debug entries of one module.</summary>
public interface IBaseCheatsPart
{
    /// <summary>Prepares the part each time its entries are about to be read.</summary>
    void Init();

    /// <summary>Awaited before <see cref="Init"/>.</summary>
    Task PreInitAsync();
}
