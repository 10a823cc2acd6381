using Orvat.Framework.Data;

namespace Orvat.Framework.Assets.Impl;

/// <summary>
/// A pack, on a server or here. Whoever asks for it while it is on its way waits for the same download. A failing one is tried again a few times,
/// with growing pauses, and then not before somebody asks once more.
/// </summary>
/// <param name="shipped">The pack of its name that came with the game, if there is one.</param>
public sealed class Bundle(BundleInfo info, RemoteLoaderFactory factory, IDiscSpaceUtils discSpace, StreamingAssetMetaData? shipped = null)
{
    private const int Attempts = 5;
    private const float FirstPause = 2;

    /// <summary>The file, what is in it, and what lay there before.</summary>
    private const int SpaceForEachByte = 3;

    private Task? _preloading;
    private WebTransfer? _transfer;

    public event Action<Bundle>? OnPreloadComplete;

    public event Action<Bundle>? OnLoadComplete;

    public event Action<Bundle>? OnUnloadComplete;

    public string Name => info.name;

    public long Size => info.size;

    /// <summary>Its file's name on the server ends with it, so to speak.</summary>
    public string Hash => info.hash;

    /// <summary>Packs that must be there as well.</summary>
    public IReadOnlyList<string> Dependency => info.dependency;

    /// <summary>It is to take the place of what came with the game. A list made for an older game doesn't know what this one has.</summary>
    public bool IsNewerThanShipped => shipped is not null && shipped.hash != info.hash
        && !(Version.TryParse(info.version, out var version) && version < Version.Parse(Device.ApplicationVersion));

    /// <summary>It is on this computer.</summary>
    public bool IsCached => (shipped is not null && !IsNewerThanShipped) || InstalledPacks.Contains(Name, Hash);

    /// <summary>Its content is there. What came with the game always is, and gives way to a newer pack only while the game starts.</summary>
    public bool IsLoaded => shipped is not null || InstalledPacks.IsMounted(Name, Hash);

    /// <summary>Tells what went wrong, after a download that failed.</summary>
    public WebTransfer? LastTransfer { get; private set; }

    /// <summary>Of the download.</summary>
    public float Progress => IsCached ? 1 : _transfer?.Progress ?? 0;

    /// <summary>Brings it here. Ends with an exception when that can't be done now.</summary>
    public Task Preload(CancellationToken cancellation = default)
    {
        if (IsCached)
            return Task.CompletedTask;
        if (_preloading is not { IsCompleted: false })
            _preloading = Fetch();
        return _preloading.WaitAsync(cancellation);
    }

    /// <summary>Joins its content to the game's. Only what is looked for by its id from now on is found in it; lists are read at the start.</summary>
    public bool Load()
    {
        if (IsLoaded)
            return true;
        if (!InstalledPacks.TryMount(Name, Hash))
            return false;
        OnLoadComplete?.Invoke(this);
        return true;
    }

    public bool Unload()
    {
        if (!InstalledPacks.Unmount(Name, Hash))
            return false;
        OnUnloadComplete?.Invoke(this);
        return true;
    }

    public override string ToString() => $"{Name} ({Hash})";

    private async Task Fetch()
    {
        var needed = Size * SpaceForEachByte / (1024 * 1024);
        if (discSpace.GetAvailableSpace() <= needed)
            throw new IOException($"'{Name}' needs {needed} MB, and there is no room for them");
        var file = InstalledPacks.PathOfDownload(Name);
        try
        {
            await Download(file);
#pragma warning disable RS0030 // Files only, while the game goes on.
            await Task.Run(() => InstalledPacks.Unpack(file, Name, Hash));
#pragma warning restore RS0030
            InstalledPacks.Add(Name, Hash);
        }
        finally
        {
            _transfer = null;
            Guarded.Run(() => File.Delete(file));
        }
        OnPreloadComplete?.Invoke(this);
    }

    private async Task Download(string file)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                await using var output = File.Create(file);
                await factory.Fetch(info, output, transfer => _transfer = LastTransfer = transfer, CancellationToken.None);
                output.Position = 0;
                if (AssetsUtils.HashOf(output) == Hash)
                    return;
                throw new InvalidDataException($"'{Name}' came damaged");
            }
            catch (Exception exception) when (attempt < Attempts && exception is WebTransferException or InvalidDataException && !IsOffline(exception))
            {
                Log.Info($"#Packs# {exception.Message}");
                await Wait.Seconds(FirstPause * (1 << (attempt - 1)), GameTime.Unscaled);
            }
        }
    }

    /// <summary>No later try helps, and the player should know at once.</summary>
    private static bool IsOffline(Exception exception) => exception is WebTransferException { ResponseCode: 0 } && Device.Reachability == NetworkReachability.None;
}

/// <summary>For callers that want to know which pack's address failed, and how.</summary>
public sealed class BundleLoadingException(string error, long responseCode, string url, bool isRemote)
    : Exception($"Bundle loading error {error} ({responseCode}) {url}")
{
    public long ResponseCode => responseCode;

    public bool IsRemote => isRemote;
}
