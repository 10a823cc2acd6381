using System.Security.Cryptography;
using Orvat.Framework.Platforms;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Opens this installation's account on the server. Players show their device's id to others, so that one opens nothing.</summary>
public sealed class LoginId(IPersistentStorage persistentStorage)
{
    private const string Key = "nakama.loginId";
    private const int Length = 32;

    private string? _value;

    public string Value => _value ??= Read();

    /// <summary>What it opened is gone. The next one is a stranger's.</summary>
    public void Forget()
    {
        persistentStorage.RemoveItem(Key);
        _value = null;
    }

    private string Read()
    {
        var value = persistentStorage.GetItem(Key);
        if (value.Length == 0)
        {
            value = RandomNumberGenerator.GetHexString(Length, lowercase: true);
            persistentStorage.UpsertItem(Key, value);
        }
        return value;
    }
}
