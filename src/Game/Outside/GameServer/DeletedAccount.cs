using Orvat.Framework.Platforms;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>
/// Remembers that the player's account on a shared server was deleted there. From then on their game keeps a server of its own, as where none is named;
/// a new game may go there again.
/// </summary>
public sealed class DeletedAccount(IPersistentStorage persistentStorage)
{
    private const string PlaceKey = "nakama.deletedAt";
    private const string UserIdKey = "user_id";

    /// <summary>The player has not heard of it yet.</summary>
    public bool IsNews
    {
        get => persistentStorage.GetItem(NewsKey).Length > 0;
        set => persistentStorage.UpsertItem(NewsKey, value ? "yes" : "");
    }

    private string NewsKey => $"nakama.deletionToTell-{persistentStorage.GetItem(UserIdKey)}";

    public void Note(INakamaRemoteConfig server)
    {
        if (WasAt(server))
            return;
        persistentStorage.UpsertItem(PlaceKey, PlaceAt(server));
        IsNews = true;
    }

    public bool WasAt(INakamaRemoteConfig server) => persistentStorage.GetItem(PlaceKey) == PlaceAt(server);

    public NakamaRemoteConfig Apply(NakamaRemoteConfig config)
    {
        if (!config.IsServerShared() || !WasAt(config))
            return config;
        var alone = config.Clone();
        alone.Host = "";
        return alone;
    }

    private string PlaceAt(INakamaRemoteConfig server) => $"{persistentStorage.GetItem(UserIdKey)} at {server.Host}:{server.Port}";
}
