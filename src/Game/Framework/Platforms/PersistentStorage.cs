namespace Orvat.Framework.Platforms;

/// <summary>Small texts by name that outlive the program. What is missing reads as an empty text.</summary>
public interface IPersistentStorage
{
    string GetItem(string key);

    void UpsertItem(string key, string? value);

    void RemoveItem(string key);
}

/// <summary>Keeps everything enciphered, because the tokens of the game server are among it.</summary>
public sealed class DefaultPersistentStorage : IPersistentStorage
{
    public string GetItem(string key) => Keychain.GetValue(key);

    public void UpsertItem(string key, string? value) => Keychain.SetValue(key, value ?? "");

    public void RemoveItem(string key) => Keychain.DeleteValue(key);
}
