using System.IO.Compression;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Orvat.Framework.Assets;
using Orvat.Framework.Assets.Impl;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Utils;

namespace Game.Tests.Outside.Packs;

public sealed class PacksTests : IDisposable
{
    private const string Level = "match3/levels/fir_97_1";
    private const string Picture = "winter/icon";
    private const string Texts = "StreamingData/Packs/winter/0/locale";

    private const string PlaceInTexture = "0 0 1 1 8 8 0 0 0 0 0 0 0 0 0.5 0.5 100";

    private readonly DirectoryInfo _kept = Directory.CreateTempSubdirectory("packs-");
    private byte[] _pack = Pack((Level, "{}"), (Texts, ""));
    private int _requests;

    public void Dispose() => _kept.Delete(recursive: true);

    [Fact]
    public void WhatIsFetchedIsThereAtTheNextStart()
    {
        Fetch(failures: 2);
        Assert.Equal(3, _requests);
        Start(host =>
        {
            Assert.True(Assets.Contains(Level));
            Assert.True(Assets.Load<LevelPools>("match3/level-pools")!.GetDefaultPool()!.Contains(97));
            InstalledPacks.BeginStart(hasFailed: false);
            InstalledPacks.EndStart();
        });
        Start(_ => Assert.True(Assets.Contains(Level)));
    }

    /// <summary>A level is mended between two releases, and the next release has the mended one itself.</summary>
    [Fact]
    public void ANewerPackTakesThePlaceOfWhatCameWithTheGameUntilTheNextRelease()
    {
        const string shippedLevel = "match3/levels/meadow_1_1";
        _pack = Pack((shippedLevel, "{}"));
        Fetch(name: "match3");
        Start(_ =>
        {
            Assert.Equal("{}", Assets.Load<TextAsset>(shippedLevel)!.Text);
            Assert.Single(Assets.Entries, entry => entry.Id == shippedLevel);
            Assert.Contains(1, Assets.Load<LevelPools>("match3/level-pools")!.GetDefaultPool()!.LevelNums);
        });
        var list = Path.Combine(_kept.FullName, "installed.tsv");
        File.WriteAllText(list, File.ReadAllText(list).Replace($"\t{Device.ApplicationVersion}", $"\t{AssetsUtils.GetShortVersion(Device.ApplicationVersion)}.98", StringComparison.Ordinal));
        Start(_ => Assert.NotEqual("{}", Assets.Load<TextAsset>(shippedLevel)!.Text));
    }

    /// <summary>Such as an event's window whose pack is still on its way.</summary>
    [Fact]
    public void WhoAsksForAnAssetGetsItsPackFirst() => Offer((host, assets, _, provider) =>
    {
        Assert.Null(provider.CreateAssetLoadingProcess<TextAsset>(Level, isWeakReference: true).Load());
        var loading = assets.CreateAssetLoadingProcess(TextAssetReference.Parse(Level), null, CancellationToken.None);
        StepUntilOver(host, loading);
        Assert.Equal("{}", loading.Result!.Text);

        var holding = provider.CreateAssetLoadingProcess<TextAsset>(Level, isWeakReference: false);
        assets.UnloadAndCleanupAssetBundles([]);
        Assert.True(Assets.Contains(Level));
        provider.RemoveLoadingProcess(holding.Id);
        assets.UnloadAndCleanupAssetBundles([]);
        Assert.False(Assets.Contains(Level));
    });

    [Fact]
    public void APictureComesWithItsPackToAllWhoWaitForIt()
    {
        _pack = Pack((Picture, ""));
        Offer((host, assets, bundles, provider) =>
        {
            using var pictures = new LateBindingAtlas(assets, bundles, provider);
            pictures.Initialize();
            var told = new List<int>();
            var last = new TaskCompletionSource();
            Sprite.Request(Picture, _ => told.Add(1));
            Sprite.Request(Picture, _ => last.SetResult());
            Assert.Empty(told);
            StepUntilOver(host, last.Task);
            Assert.Equal([1], told);
            Sprite.Request(Picture, _ => told.Add(3));
            Assert.Equal([1, 3], told);
        });
    }

    [Fact]
    public void AnotherFileThanTheListNamesIsNotTaken()
    {
        var hash = HashOf(_pack);
        _pack = Pack(("match3/levels/trap_95_1", "{}"));
        Assert.Throws<InvalidDataException>(() => Fetch(hash: hash));
        Assert.Equal(5, _requests);
        Start(_ => Assert.False(Assets.Contains("match3/levels/trap_95_1")));
    }

    [Fact]
    public void ASilentServerIsAskedUntilItAnswers() => Start(host =>
    {
        using var server = new WebServer((_, response) =>
        {
            response.StatusCode = (int)(++_requests < 3 ? HttpStatusCode.ServiceUnavailable : HttpStatusCode.OK);
            response.Close();
            return Task.CompletedTask;
        });
        StepUntilOver(host, new AssetStorageChecker(new RemoteLoaderFactory([server.Url], "list", "")).WaitConnection(5));
        Assert.Equal(3, _requests);
    });

    [Theory]
    // The game has the level itself by now.
    [InlineData("match3/levels/meadow_1_1", "level.json")]
    [InlineData("match3/levels/trap_95_1", "../../../saves")]
    // A newer pack has nothing to say in another's place.
    [InlineData("match3/levels/meadow_1_1", "level.json", "city")]
    public void APackThatMakesNoSenseStaysOut(string id, string file, string name = "winter")
    {
        _pack = Pack(file, (id, "{}"));
        try
        {
            Fetch(name: name);
        }
        catch (ContentException)
        {
            // It doesn't come as far as the other.
        }
        Start(_ =>
        {
            Assert.False(Assets.Contains("match3/levels/trap_95_1"));
            Assert.NotEqual("{}", Assets.Load<TextAsset>("match3/levels/meadow_1_1")!.Text);
            Assert.Equal(96, Assets.Load<LevelPools>("match3/level-pools")!.GetDefaultPool()!.LevelNums.Max());
        });
    }

    [Fact]
    public void AStartThatFailsGoesOnWithoutPacksAndAfterTwoTheyStayOut()
    {
        Fetch();
        Start(_ =>
        {
            InstalledPacks.BeginStart(hasFailed: false);
            // Such as for another player.
            InstalledPacks.BeginStart(hasFailed: false);
            Assert.True(Assets.Contains(Level));
            InstalledPacks.BeginStart(hasFailed: true);
            Assert.False(Assets.Contains(Level));
        });
        Start(_ => Assert.True(Assets.Contains(Level)));
        Start(_ => Assert.False(Assets.Contains(Level)));
        // Other packs may be better.
        _pack = Pack(("match3/levels/mitten_96_1", "{}"));
        Fetch();
        Start(_ => Assert.True(Assets.Contains("match3/levels/mitten_96_1")));
    }

    [Theory]
    [InlineData("https://packs.example/", "1", true)]
    [InlineData("http://127.0.0.1:8080/", "1", true)]
    [InlineData("http://packs.example/", "1", false)]
    [InlineData("https://packs.example/", "", false)]
    public void OnlyASafeAddressWithAListCounts(string address, string hash, bool isUsed) =>
        Assert.Equal(isUsed, new AssetsRemoteConfig { AssetsStorageUrls = { address }, ManifestHash = hash }.HasPacks);

    [Theory]
    [InlineData("US", "https://packs.example/")]
    [InlineData("RU", "https://mirror.example/")]
    [InlineData("ru", "https://mirror.example/")]
    public void ACountryMayHaveAServerOfItsOwn(string country, string address)
    {
        var packs = new AssetsRemoteConfig { AssetsStorageUrls = { "https://packs.example/" }, CountryStorageUrls = { ["RU"] = "https://mirror.example/" } };
        Assert.Equal([address], packs.GetStorageUrls(country));
    }

    private static string HashOf(byte[] data) => Convert.ToHexStringLower(MD5.HashData(data));

    private static byte[] Pack(params (string Id, string Text)[] assets) => Pack(null, assets);

    private static byte[] Pack(string? file, params (string Id, string Text)[] assets)
    {
        using var stream = new MemoryStream();
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            Write("index.tsv", string.Join('\n', assets.Select(asset => $"{asset.Id}\t{(asset.Id == Picture ? "Sprite" : "Text")}\t{file ?? asset.Id}\twinter\t{(asset.Id == Picture ? PlaceInTexture : "")}")));
            foreach (var (id, text) in assets)
                Write(id, text);

            void Write(string name, string text)
            {
                using var entry = archive.CreateEntry(name).Open();
                entry.Write(Encoding.UTF8.GetBytes(text));
            }
        }
        return stream.ToArray();
    }

    /// <summary>Plays a while, with the packs that were there when the last game ended.</summary>
    private void Start(Action<HeadlessHost> play)
    {
        using var host = new HeadlessHost { ThrowsLoggedExceptions = false };
        Copy(_kept.FullName, Path.Combine(Folders.Cache, "packs"));
        InstalledPacks.MountAll();
        play(host);
        _kept.Delete(recursive: true);
        Copy(Path.Combine(Folders.Cache, "packs"), _kept.FullName);
    }

    /// <summary>The pack is on the list, and nobody has asked for it yet.</summary>
    private void Offer(Action<HeadlessHost, AssetsModule, BundlesLoaderProvider, AssetsRuntimeProvider> play) => Start(host =>
    {
        using var server = new WebServer(async (_, response) =>
        {
            await response.OutputStream.WriteAsync(_pack);
            response.Close();
        });
        var list = Encoding.UTF8.GetBytes(RecordJson.Write(new Manifest { bundles = [new() { name = "winter", hash = HashOf(_pack), size = _pack.Length, assets = [Level, Picture] }] }));
        var manifests = new AssetsManifestProvider(HashOf(list));
        Assert.True(manifests.TryTake(list));
        var factory = new RemoteLoaderFactory([server.Url], HashOf(list), "");
        var bundles = new BundlesLoaderProvider(manifests, factory, new DiscSpaceUtils());
        var provider = new AssetsRuntimeProvider(bundles);
        play(host, new AssetsModule(new AssetsDatabaseProvider(), provider, bundles, new AssetStorageChecker(factory), null), bundles, provider);
    });

    private void Fetch(int failures = 0, string? hash = null, string name = "winter") => Start(host =>
    {
        using var server = new WebServer(async (request, response) =>
        {
            if (_requests++ < failures)
                response.StatusCode = (int)HttpStatusCode.ServiceUnavailable;
            else
                await response.OutputStream.WriteAsync(_pack);
            response.Close();
        });
        var factory = new RemoteLoaderFactory([server.Url], "list", "");
        var preloading = new Bundle(new BundleInfo { name = name, hash = hash ?? HashOf(_pack), size = _pack.Length }, factory, new DiscSpaceUtils()).Preload();
        StepUntilOver(host, preloading);
    });

    private static void StepUntilOver(HeadlessHost host, Task task)
    {
        for (var waited = 0; !task.IsCompleted; waited++)
        {
            Assert.True(waited < 10_000, "the server's answer never comes");
            // Frames alone would be over long before the answer.
            Thread.Sleep(1);
            host.Step(6);
        }
        task.GetAwaiter().GetResult();
    }

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var file in Directory.Exists(from) ? Directory.GetFiles(from, "*", SearchOption.AllDirectories) : [])
        {
            var target = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target, overwrite: true);
        }
    }
}
