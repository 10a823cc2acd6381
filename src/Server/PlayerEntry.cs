using System.Text.Json;

namespace Server;

/// <summary>Somebody who has an account, for whoever runs the server.</summary>
/// <param name="AskedToBeDeleted">Since when they want their account deleted; none if they don't.</param>
public sealed record PlayerEntry(string Id, string Name, DateTimeOffset Since, DateTimeOffset? AskedToBeDeleted)
{
    internal static PlayerEntry Of(Account account, IEnumerable<StoredObject> objects) => new(
        account.Id, account.ShownName, account.Created,
        objects.Where(text => text.OwnerId == account.Id && text is { Collection: "saves", Key: "savegame" }).Select(text => FindWish(text.Value)).FirstOrDefault());

    /// <summary>It stands in the copy of the player's game, all else of which is their own affair.</summary>
    private static DateTimeOffset? FindWish(string game)
    {
        try
        {
            return JsonSerializer.Deserialize<Game>(game, JsonSerializerOptions.Web)?.DeleteAccountSave?.DeleteAccountRecords?.Where(wish => wish is { IsCanceled: false }).Max(wish => wish!.Date);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private sealed record Game(Wishes? DeleteAccountSave);

    private sealed record Wishes(IReadOnlyList<Wish?>? DeleteAccountRecords);

    private sealed record Wish(DateTimeOffset? Date, bool IsCanceled);
}
