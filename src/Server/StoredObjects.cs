using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Texts that players leave here, such as their game. Each is for its owner's eyes alone.</summary>
internal sealed class StoredObjects(List<StoredObject> objects)
{
    private const string OnlyIfThereIsNone = "*";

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
        new([.. (request.ObjectIds ?? []).Select(id => Find(reader, id)).OfType<StoredObject>().Select(stored => new ObjectAnswer(
            stored.Collection, stored.Key, stored.OwnerId.Length > 0 ? stored.OwnerId : null, stored.Value, stored.Version, 1, 1))]);

    public AckList Write(Account owner, WriteObjects request)
    {
        var written = (request.Objects ?? []).Select(text => (Text: text, Old: FindOwn(owner, text.Collection, text.Key))).ToList();
        // All or none.
        foreach (var (text, old) in written)
        {
            if (!string.IsNullOrEmpty(text.Version) && (text.Version == OnlyIfThereIsNone ? old is not null : text.Version != old?.Version))
                throw Refusal.Invalid("Storage write rejected - version check failed.");
        }
        return new AckList([.. written.Select(one => Write(owner, one.Text, one.Old))]);
    }

    private StoredObject? Find(Account reader, ObjectId id)
    {
        if (string.IsNullOrEmpty(id.UserId))
            return id.Collection == CurrentLeaderboard.Collection && id.Key == CurrentLeaderboard.Key ? CurrentLeaderboard : null;
        return id.UserId == reader.Id ? FindOwn(reader, id.Collection, id.Key) : null;
    }

    private StoredObject? FindOwn(Account owner, string collection, string key) =>
        objects.Find(stored => stored.OwnerId == owner.Id && stored.Collection == collection && stored.Key == key);

    private Ack Write(Account owner, WriteObject text, StoredObject? old)
    {
        var version = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text.Value)))[..32];
        if (old is null)
            objects.Add(new StoredObject { Collection = text.Collection, Key = text.Key, OwnerId = owner.Id, Value = text.Value, Version = version });
        else
            (old.Value, old.Version) = (text.Value, version);
        return new Ack(text.Collection, text.Key, version, owner.Id);
    }
}

internal sealed record ObjectId(string Collection, string Key, string? UserId);

internal sealed record ReadObjects(IReadOnlyList<ObjectId>? ObjectIds);

internal sealed record ObjectAnswer(string Collection, string Key, string? UserId, string Value, string Version, int PermissionRead, int PermissionWrite);

internal sealed record ObjectList(IReadOnlyList<ObjectAnswer> Objects);

internal sealed record WriteObject(string Collection, string Key, string Value, string? Version);

internal sealed record WriteObjects(IReadOnlyList<WriteObject>? Objects);

internal sealed record Ack(string Collection, string Key, string Version, string UserId);

internal sealed record AckList(IReadOnlyList<Ack> Acks);
