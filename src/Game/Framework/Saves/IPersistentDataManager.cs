/*
 * Offers an event without arguments, so listeners learn only that it happened.
 */
namespace Orvat.Framework.Saves;

public interface IPersistentDataManager
{
    event Action? OnCreateSample;
}
