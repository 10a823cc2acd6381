/*
 * Exposes a length of time as whole minutes.
 */
namespace Orvat.DeveVudodad.Tokens.Shop;

public interface IDurationData
{
    /// <summary>In minutes.</summary>
    int GetDuration { get; }
}
