using System.Text;
using Nakama;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Server;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Asks the server that runs inside the game. Its work is done beside the frames, its files lie in the game's data folder.</summary>
public sealed class EmbeddedServerAdapter(INakamaRemoteConfig remoteConfig, NakamaResourcesProvider resources, IAssets assets) : IHttpAdapter
{
    private Lazy<GameServer>? _server;

    /// <summary>Set by the client.</summary>
    public ILogger Logger { get; set; } = null!;

    /// <summary>What this server refuses once it refuses again.</summary>
    public TransientExceptionDelegate TransientExceptionDelegate => _ => false;

    public async Task<string> SendAsync(
        string method, Uri uri, IDictionary<string, string> headers, byte[]? body, int timeoutSec, CancellationToken? userCancelToken)
    {
        _server ??= Open();
        ServerAnswer Ask() => _server.Value.Answer(
            method, uri, headers.TryGetValue("Authorization", out var authorization) ? authorization : null, body is null ? null : Encoding.UTF8.GetString(body));

        ServerAnswer answer;
        if (ApplicationEvents.IsQuitting)
        {
            answer = Ask();
        }
        else
        {
            // As over a wire, nobody has the answer before their call returned.
            await Wait.NextUpdate();
            // Frames of constant length stand for a run that goes the same each time.
#pragma warning disable RS0030 // Passwords and the disc take longer than a frame.
            answer = GameTime.ConstantFrame > 0 ? Ask() : await Task.Run(Ask);
#pragma warning restore RS0030
        }
        if (answer.Trouble is not null)
            Log.Warning($"#Server# {uri.AbsolutePath}: {answer.Trouble}");
        userCancelToken?.ThrowIfCancellationRequested();
        return answer.Status == 200 ? answer.Json : throw ServerErrors.Read(answer.Status, answer.Json);
    }

    private Lazy<GameServer> Open()
    {
        var (neighbours, gifts) = (assets.GetAsset(resources.Neighbours)!.Text, assets.GetAsset(resources.Gifts)!.Text);
        return new Lazy<GameServer>(() =>
        {
            var server = new GameServer(
                Path.Combine(OrvatDataPath.PersistentDataPath, "server"), remoteConfig.DefaultKey, ServerJson.ReadContent<Neighbourhood>(neighbours),
                ServerJson.ReadContent<IReadOnlyList<GiftPlan>>(gifts), () => Device.Now, new KeychainCipher(), newId: Device.NewId);
            if (server.DamagedFile is { } damaged)
                Log.Warning($"#Server# The contests' file can't be read and lies now at {damaged}");
            return server;
        });
    }

    private sealed class KeychainCipher : IServerCipher
    {
        public string Encrypt(string text) => Keychain.Encipher(text);

        public string Decrypt(string text) => Keychain.Decipher(text);
    }
}
