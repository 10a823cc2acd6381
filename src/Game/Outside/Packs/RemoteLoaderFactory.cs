using Orvat.Framework.Http;

namespace Orvat.Framework.Assets.Impl;

/// <summary>A pack was asked for.</summary>
/// <param name="SourceId">Which server.</param>
public sealed record WebRequestSendInfo(int SourceId, BundleInfo Bundle, string Url);

/// <summary>A pack came, or didn't.</summary>
/// <param name="Time">Seconds that it took.</param>
/// <param name="Code">Of the server's answer; 0 without one.</param>
/// <param name="ErrorMessage">None if it came.</param>
public sealed record WebRequestCompleteInfo(BundleInfo Bundle, string Url, float Time, int Code, string? ErrorMessage);

/// <summary>Fetches packs and their list from servers that all have the same, each time from the one that was fastest so far.</summary>
public sealed class RemoteLoaderFactory
{
    private const string BAD_URL = "bad_url";

    /// <summary>Bytes a second, before anybody knows better.</summary>
    private const float FirstGuess = 1_000_000;

    /// <summary>Seconds after which a server that sends nothing more has forgotten us.</summary>
    private const float LongestSilence = 30;

    private readonly List<Uri> _storages;
    private readonly List<float> _downloadSpeedData;
    private readonly string _platform;
    private readonly string _version = AssetsUtils.GetShortVersion(Device.ApplicationVersion);

    public RemoteLoaderFactory(IEnumerable<string> storageUrls, string manifestHash, string platform)
    {
        _storages = [.. storageUrls.Where(url => SafeAddress.IsSafe(url, "#Packs#")).Select(url => new Uri(url))];
        _downloadSpeedData = [.. _storages.Select(_ => FirstGuess)];
        (ManifestHash, _platform) = (manifestHash, platform);
    }

    public event Action<WebRequestSendInfo>? OnWebRequestSend;

    public event Action<WebRequestCompleteInfo>? OnWebRequestComplete;

    /// <summary>Told with the pack's name and what is wrong with its address.</summary>
    public event Action<string, string>? OnTryUseBadUriFormat;

    /// <summary>Names the list that is wanted.</summary>
    public string ManifestHash { get; }

    /// <summary>Testers see what a failing server does.</summary>
    public bool NeedFailBundleLoadByCheat { get; set; }

    public WebTransfer CreateManifestRequest(string hashManifest) => new("GET", AddressOf(GetSourceIndex(), AssetsUtils.MANIFEST_FILE_NAME, hashManifest));

    /// <summary>Asks only whether the server answers.</summary>
    public WebTransfer CreateManifestHashRequest() => new("GET", AddressOf(GetSourceIndex(), AssetsUtils.MANIFEST_HASH_FILE_NAME, ManifestHash));

    /// <summary>The first of the fastest.</summary>
    public int GetSourceIndex() => Math.Max(0, _downloadSpeedData.IndexOf(_downloadSpeedData.DefaultIfEmpty().Max()));

    /// <summary>One attempt. A failure is an exception, and the server that failed is asked less readily.</summary>
    /// <param name="onSent">Told with the transfer, which knows how far it is.</param>
    public async Task Fetch(BundleInfo bundle, Stream output, Action<WebTransfer> onSent, CancellationToken cancellation)
    {
        var source = GetSourceIndex();
        using var download = new HttpRequest(CreateAddress(bundle, source), HttpMethod.Get);
        download.SetTimeouts(LongestSilence, timeout: 0);
        var request = download.Request;
        request.Output = output;
        var start = GameTime.Unscaled.Now;
        OnWebRequestSend?.Invoke(new WebRequestSendInfo(source, bundle, request.Url));
        onSent(request);
        try
        {
            using var pack = (await download.ProcessAsAssetBundle(cancellation: cancellation)).Data;
        }
        finally
        {
            var time = (float)Math.Max(GameTime.Unscaled.Now - start, 0.001);
            var speed = request.Error is null ? output.Length / time : 0;
            _downloadSpeedData[source] = (_downloadSpeedData[source] + speed) * 0.5f;
            OnWebRequestComplete?.Invoke(new WebRequestCompleteInfo(bundle, request.Url, time, request.ResponseCode, request.Error));
        }
    }

    private string CreateAddress(BundleInfo bundle, int source)
    {
        try
        {
            return AddressOf(source, NeedFailBundleLoadByCheat ? BAD_URL : bundle.name, ManifestHash);
        }
        catch (Exception exception) when (exception is UriFormatException or ArgumentOutOfRangeException)
        {
            OnTryUseBadUriFormat?.Invoke(bundle.name, exception.Message);
            throw;
        }
    }

    private string AddressOf(int source, string file, string manifestHash) =>
        new Uri(_storages[source], $"{AssetsUtils.GetRemoteBundlePath(_platform, _version, manifestHash)}/{file}").AbsoluteUri;
}
