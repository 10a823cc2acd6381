namespace Orvat.Framework.Platforms;

/// <summary>Small texts by name that outlive the program. What is missing reads as an empty text.</summary>
public interface IPersistentStorage
{
    string GetItem(string key);

    void UpsertItem(string key, string? value);

    void RemoveItem(string key);
}
