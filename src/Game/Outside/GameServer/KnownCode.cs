using Orvat.Framework.Platforms;
using Orvat.Framework.User;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>The code of the account that is played here, drawn at this computer or typed in. It opens the account when nothing else does any more.</summary>
public sealed class KnownCode(IPersistentStorage persistentStorage, IUser user)
{
    /// <summary>Empty if there is none.</summary>
    public string Value
    {
        get => persistentStorage.GetItem(Key);
        set => persistentStorage.UpsertItem(Key, value);
    }

    private string Key => $"nakama.playerCode-{user.UserData.UserId}";
}
