using Orvat.Framework.Cheats;
using Orvat.Framework.Platforms;

namespace Orvat.Framework.User.Impl;

/// <summary>Tells testers who plays here, and lets them begin a new login.</summary>
public sealed class UserCheats(IPersistentStorage persistentStorage) : BaseCheatsPartGeneric<IUser>
{
    private const string Path = "Tech/User";

    private IUserData Data => Module.UserData;

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Copied($"Email: {Data.Email}"),
        Copied($"SupportId: {Data.SupportId}"),
        Copied($"UserId: {Data.UserId}"),
        Button(Path, "Copy credential", () => Device.Clipboard = Data.Email),
        Button(Path, "Delete user id from persistent storage", () => persistentStorage.RemoveItem("user_id")),
        Button(Path, "Clear user auth and refresh tokens", () =>
        {
            persistentStorage.RemoveItem("nakama.authToken");
            persistentStorage.RemoveItem("nakama.refreshToken");
        }),
    ];

    private static CheatItem Copied(string text) => Button($"{Path}/UserData", text, () => Device.Clipboard = text);
}
