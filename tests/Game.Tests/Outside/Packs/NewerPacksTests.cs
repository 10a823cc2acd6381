using System.IO.Compression;
using System.Net;
using System.Security.Cryptography;
using Engine.Tests;
using Engine.UI;
using Google.Protobuf;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Configs.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Settings;

namespace Game.Tests.Outside.Packs;

/// <summary>What came with the game is mended between two releases.</summary>
public sealed class NewerPacksTests : GameTest
{
    private const string Mended = "Settings, mended";

    private readonly byte[] _pack = Pack();

    [Theory]
    [InlineData("99.0.0", true, Mended)]
    // The release that runs has it all, and more.
    [InlineData("0.0.1", true, "Settings")]
    [InlineData("99.0.0", false, "Settings")]
    public void AMendedTextStandsInItsWindow(string version, bool isServerUp, string title)
    {
        var list = RecordJson.Write(new Manifest { bundles = [new() { name = "settings", hash = HashOf(_pack), size = _pack.Length, version = version }] });
        using var server = new WebServer(async (request, response) =>
        {
            if (request.Url!.AbsolutePath.EndsWith(AssetsUtils.MANIFEST_FILE_NAME, StringComparison.Ordinal))
            {
                await WebServer.Write(response, list);
                return;
            }
            response.StatusCode = (int)(isServerUp ? HttpStatusCode.OK : HttpStatusCode.ServiceUnavailable);
            if (isServerUp)
                await response.OutputStream.WriteAsync(_pack);
            response.Close();
        });
        var packs = new AssetsRemoteConfig { ManifestHash = HashOf(System.Text.Encoding.UTF8.GetBytes(list)), RequestTimeout = 10 };
        packs.AssetsStorageUrls.Add(server.Url);
        Device.Reachability = NetworkReachability.Local;
        RemoteConfigProvider.StaticRemoteConfigOverride = new RemoteConfig { AssetsRemoteConfig = packs };
        CloseAndStartGame();
        // The start has as much patience with a server as in play, and frames alone would be over long before its answer.
        for (var waited = 0; waited < 2000 && Workbench.FrontDoor.FindPlayButton() is not { SceneObject.IsActive: true }; waited++)
        {
            Thread.Sleep(16);
            Host.Step();
        }
        WaitForHome();
        PressBeside<ShowSettingsWindowButton>();
        Assert.Contains(WaitFor<DlgSettingsAnalyticsComponent>().SceneObject.GetComponentsInChildren<Text>(), text => text.Value == title);
    }

    private static string HashOf(byte[] data) => Convert.ToHexStringLower(MD5.HashData(data));

    private static byte[] Pack()
    {
        const string texts = "StreamingData/Packs/settings/0/locale";
        using var stream = new MemoryStream();
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            Write("index.tsv", System.Text.Encoding.UTF8.GetBytes($"{texts}\tText\t{texts}\tsettings\t"));
            Write(texts, new Orvat.HollinOfUsko.Localization.Data.Locale { Data = { ["settings_title"] = Mended } }.ToByteArray());

            void Write(string name, byte[] data)
            {
                using var entry = archive.CreateEntry(name).Open();
                entry.Write(data);
            }
        }
        return stream.ToArray();
    }
}
