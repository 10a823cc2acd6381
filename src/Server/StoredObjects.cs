using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Texts that players leave here, such as their game. Each is for its owner's eyes alone.</summary>
internal sealed class StoredObjects(List<StoredObject> objects)
{
    private const string OnlyIfThereIsNone = "*";
    private const int LongestName = 128;
    private const int MostTexts = 32;

    // A whole game has some fifty thousand letters.
    private const int MostLetters = 2_000_000;

    // It has no owner, and everybody may read it: which board the league is played on.
    private static readonly StoredObject CurrentLeaderboard = new()
    {
        Collection = "ChampionsTournamentConfig",
        Key = "CurrentLeaderboard",
        OwnerId = "",
        Value = $$"""{"id":"{{League.Id}}"}""",
        Version = League.Id,
    };

    public ObjectList Read(Account reader, ReadObjects request) =>
        new([.. request.ObjectIds.Whole().Select(id => Find(reader, id)).OfType<StoredObject>().Select(stored => new ObjectAnswer(
            stored.Collection, stored.Key, stored.OwnerId.Length > 0 ? stored.OwnerId : null, stored.Value, stored.Version, 1, 1))]);

    public AckList Write(Account owner, WriteObjects request)
    {
        var written = request.Objects.Whole();
        // All or none.
        foreach (var text in written)
        {
            if (text.Collection.Length is 0 or > LongestName || text.Key.Length is 0 or > LongestName)
                throw Refusal.Invalid("A text's collection or key is empty or too long.");
            var old = FindOwn(owner, text.Collection, text.Key);
            // Who got no answer sends the same text again, and takes nothing from anybody.
            if (!string.IsNullOrEmpty(text.Version) && text.Value != old?.Value && (text.Version == OnlyIfThereIsNone ? old is not null : text.Version != old?.Version))
                throw Refusal.Invalid("Storage write rejected - version check failed.");
        }
        var kept = objects.Where(stored => stored.OwnerId == owner.Id && !written.Any(text => text.Collection == stored.Collection && text.Key == stored.Key)).ToList();
        if (kept.Count + written.Count > MostTexts || kept.Sum(stored => stored.Value.Length) + written.Sum(text => text.Value.Length) > MostLetters)
            throw Refusal.TooMuch("The account has no more room.");
        return new AckList([.. written.Select(text => Write(owner, text))]);
    }

    private StoredObject? Find(Account reader, ObjectId id)
    {
        if (string.IsNullOrEmpty(id.UserId))
            return id.Collection == CurrentLeaderboard.Collection && id.Key == CurrentLeaderboard.Key ? CurrentLeaderboard : null;
        return id.UserId == reader.Id ? FindOwn(reader, id.Collection, id.Key) : null;
    }

    private StoredObject? FindOwn(Account owner, string collection, string key) =>
        objects.Find(stored => stored.OwnerId == owner.Id && stored.Collection == collection && stored.Key == key);

    private Ack Write(Account owner, WriteObject text)
    {
        var version = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text.Value)))[..32];
        if (FindOwn(owner, text.Collection, text.Key) is not { } old)
            objects.Add(new StoredObject { Collection = text.Collection, Key = text.Key, OwnerId = owner.Id, Value = text.Value, Version = version });
        else
            (old.Value, old.Version) = (text.Value, version);
        return new Ack(text.Collection, text.Key, version, owner.Id);
    }
}

internal sealed record ObjectId(string Collection, string Key, string? UserId = null);

internal sealed record ReadObjects(IReadOnlyList<ObjectId>? ObjectIds = null);

internal sealed record ObjectAnswer(string Collection, string Key, string? UserId, string Value, string Version, int PermissionRead, int PermissionWrite);

internal sealed record ObjectList(IReadOnlyList<ObjectAnswer> Objects);

internal sealed record WriteObject(string Collection, string Key, string Value, string? Version = null);

internal sealed record WriteObjects(IReadOnlyList<WriteObject>? Objects = null);

internal sealed record Ack(string Collection, string Key, string Version, string UserId);

internal sealed record AckList(IReadOnlyList<Ack> Acks);
