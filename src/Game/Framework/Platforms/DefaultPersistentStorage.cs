namespace Orvat.Framework.Platforms;

/// <summary>Keeps everything enciphered, because the tokens of the game server are among it.</summary>
public sealed class DefaultPersistentStorage : IPersistentStorage
{
    public string GetItem(string key) => Keychain.GetValue(key);

    public void UpsertItem(string key, string? value) => Keychain.SetValue(key, value ?? "");

    public void RemoveItem(string key) => Keychain.DeleteValue(key);
}
