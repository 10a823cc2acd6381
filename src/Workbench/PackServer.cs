using System.Net;
using System.Net.Sockets;
using Engine;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Workbench;

/// <summary>A small web server in the program itself, which has the packs of a folder, and a configuration that names it.</summary>
internal static class PackServer
{
    /// <summary>Serves what the content builder published, until the program ends.</summary>
    public static void Begin(string folder)
    {
        var listener = new HttpListener();
        var address = $"http://127.0.0.1:{FindPort()}/";
        listener.Prefixes.Add(address);
        listener.Start();
        Serve(listener, Path.GetFullPath(folder)).Forget();
        var packs = new AssetsRemoteConfig { ManifestHash = File.ReadAllText(Path.Combine(folder, "assets_manifest.hash")), RequestTimeout = 10, DownloadProgressWindow = true };
        packs.AssetsStorageUrls.Add(address);
        RemoteConfigProvider.StaticRemoteConfigOverride = new RemoteConfig { AssetsRemoteConfig = packs };
    }

    private static async Task Serve(HttpListener listener, string folder)
    {
        while (true)
        {
            var context = await listener.GetContextAsync().ConfigureAwait(false);
            using var response = context.Response;
            var path = Path.GetFullPath(Path.Combine(folder, context.Request.Url!.AbsolutePath.TrimStart('/')));
            if (path.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal) && File.Exists(path))
                response.Close(await File.ReadAllBytesAsync(path).ConfigureAwait(false), willBlock: false);
            else
                response.StatusCode = (int)HttpStatusCode.NotFound;
        }
    }

    private static int FindPort()
    {
        using var socket = new TcpListener(IPAddress.Loopback, 0);
        socket.Start();
        return ((IPEndPoint)socket.LocalEndpoint).Port;
    }
}
