using System.IO.Compression;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Google.Protobuf;

namespace Orvat.Framework.Http;

/// <summary>One transfer: filled, sent once, read once, disposed.</summary>
public sealed class HttpRequest : IHttpRequest, IDisposable
{
    public const int DEFAULT_TIMEOUT = 15;
    public const string APPLICATION_JSON_CONTENT_TYPE = "application/json; charset=UTF-8";

    private readonly bool _isDebug;
    private readonly string _bareUrl;
    private QueryParams? _queryParams;
    private float _updateTimeout;

    public HttpRequest(WebTransfer request) : this(request, isDebug: false)
    {
    }

    public HttpRequest(string url, HttpMethod method, bool isDebug = false) : this(new WebTransfer(method.Method, url), isDebug)
    {
    }

    /// <summary>Posts the fields of a form.</summary>
    public HttpRequest(string url, Dictionary<string, string> formFields, bool isDebug = false) : this(WebTransfer.Form(url, formFields), isDebug)
    {
    }

    private HttpRequest(WebTransfer request, bool isDebug)
    {
        Request = request;
        Request.TimeoutSeconds = DEFAULT_TIMEOUT;
        _bareUrl = request.Url;
        _isDebug = isDebug;
    }

    public WebTransfer Request { get; }

    private HttpStatusCode Status => (HttpStatusCode)Request.ResponseCode;

    public void AddHeader(string key, string value) => Request.Headers[key] = value;

    public void AddHeaders(Dictionary<string, string> headers)
    {
        foreach (var (key, value) in headers)
            AddHeader(key, value);
    }

    public void AddBody(string text, string contentType) => AddBody(Encoding.UTF8.GetBytes(text), contentType);

    public void AddBody<T>(T data, string contentType) where T : notnull => AddBody(data.ToString() ?? "", contentType);

    public void AddBody(byte[] bytes, string contentType) => AddBody(bytes, contentType, isChunked: false);

    public void AddBody(byte[] bytes, string contentType, bool isChunked)
    {
        if (Request.Body is not null)
        {
            Log.Warning("Request body can only be set once");
            return;
        }
        Request.Body = bytes;
        Request.ContentType = contentType;
        Request.IsChunked = isChunked;
    }

    /// <summary>The parameter reaches the address at once, or with the next <see cref="UpdateRequestUrl"/>.</summary>
    public void AddQueryParam(string key, string value, bool shouldUpdateRequestUrl)
    {
        (_queryParams ??= new QueryParams()).Add(key, value);
        if (shouldUpdateRequestUrl)
            UpdateRequestUrl();
    }

    public void AddQueryParams(Dictionary<string, string> parameters)
    {
        foreach (var (key, value) in parameters)
            AddQueryParam(key, value, shouldUpdateRequestUrl: false);
    }

    public void SetQueryParams(QueryParams queryParams)
    {
        if (_queryParams is not null)
            Log.Warning("Replacing previous query params");
        _queryParams = queryParams;
    }

    public void UpdateRequestUrl()
    {
        var query = _queryParams?.ToString() ?? "";
        Request.Url = query.Length > 0 && _bareUrl.Contains('?') ? $"{_bareUrl}&{query[1..]}" : _bareUrl + query;
    }

    /// <summary>Seconds after which the transfer ends when nothing more comes in, and those for all of it; 0 for no limit.</summary>
    public void SetTimeouts(float updateTimeout, int timeout)
    {
        updateTimeout = Math.Max(updateTimeout, 0);
        if (timeout > 0 && updateTimeout > timeout)
            throw new ArgumentException($"Update timeout ({updateTimeout}) can't be longer {timeout}");
        _updateTimeout = updateTimeout;
        Request.TimeoutSeconds = timeout;
    }

    /// <summary>Ends with a <see cref="WebTransferException"/> when no answer comes or the answer is an error.</summary>
    public async Task Send(IProgress<float>? progress = null, CancellationToken cancellation = default)
    {
        if (_isDebug)
            Log.Info($"#Request# ({Request.Method}) {Request.Url}{(Request.Body is { } body ? $" : {Encoding.UTF8.GetString(body)}" : "")}");
        var sending = Request.Send(cancellation);
        if (_updateTimeout > 0)
            Watch().Forget();
        if (progress is not null)
            Report(progress).Forget();
        await sending;
        if (_isDebug)
            Log.Info($"#Response# ({Request.ResponseCode}) {Request.Url} : {Request.Text}");
    }

    /// <summary>The same, but a failure is only told by the answer and by what reads it.</summary>
    public async Task<bool> TrySend(CancellationToken cancellation = default)
    {
        try
        {
            await Send(cancellation: cancellation);
            return true;
        }
        catch (WebTransferException)
        {
            return false;
        }
    }

    public HttpResult GetHttpResult(bool expectedBodyContent) => new(Status, isEmptyError: expectedBodyContent && (Request.Output?.Length ?? Request.Data.Length) == 0);

    public HttpResponse GetText(Action<HttpResponse>? callback = null, bool expectedBodyContent = true)
    {
        var result = GetHttpResult(expectedBodyContent);
        if (result.IsError)
            Log.Warning($"Response error status:{Status} code:{Request.ResponseCode} error:{result.ErrorMessage} request url:{Request.Url}");
        var response = result.IsError
            ? new HttpResponse(result.ErrorMessage, Status, Request.Url, Request.Text)
            : new HttpResponse(Status, Request.Url, Request.Text);
        callback?.Invoke(response);
        return response;
    }

    /// <summary>Also fine without any content.</summary>
    public HttpResponse Result(Action<HttpResponse>? callback = null) => GetText(callback, expectedBodyContent: false);

    /// <summary>Reads a message in its JSON form and passes over fields it does not know.</summary>
    public HttpResponse<T> GetText<T>(Action<HttpResponse<T>>? callback = null) where T : IMessage, new() =>
        GetData(() => new JsonParser(JsonParser.Settings.Default.WithIgnoreUnknownFields(true)).Parse<T>(Request.Text), callback);

    public HttpResponse<byte[]> GetBytes(Action<HttpResponse<byte[]>>? callback = null) => GetData(() => Request.Data, callback);

    /// <summary>Reads a wave file, which stays in the cache to be played.</summary>
    public HttpResponse<Engine.Sound> GetAudioClip(Action<HttpResponse<Engine.Sound>>? callback = null) => GetData(() =>
    {
        var file = Path.Combine(Folders.Make(Path.Combine(Folders.Cache, "sounds")), $"{Convert.ToHexStringLower(SHA256.HashData(Request.Data))}.wav");
        SafeFile.WriteAllBytes(file, Request.Data);
        return Engine.Sound.FromWave(file);
    }, callback);

    /// <summary>Reads a pack, wherever the answer went. What is none is an <see cref="InvalidDataException"/>, such as the page of a network that wants a login first.</summary>
    public HttpResponse<ZipArchive> GetAssetBundle(Action<HttpResponse<ZipArchive>>? callback = null) =>
        GetData(() => new ZipArchive(Request.Output ?? new MemoryStream(Request.Data), ZipArchiveMode.Read, leaveOpen: true), callback);

    public void Dispose() => Request.Dispose();

    private HttpResponse<T> GetData<T>(Func<T> read, Action<HttpResponse<T>>? callback)
    {
        var result = GetHttpResult(expectedBodyContent: true);
        var response = result.IsError
            ? new HttpResponse<T>(result.ErrorMessage, Status, Request.Url, Request.Text)
            : new HttpResponse<T>(Status, Request.Url, content: null, read());
        callback?.Invoke(response);
        return response;
    }

    private async Task Report(IProgress<float> progress)
    {
        while (!Request.IsDone)
        {
            progress.Report(Request.Progress);
            await Wait.NextUpdate();
        }
        progress.Report(Request.Progress);
    }

    /// <summary>Ends a transfer that makes no headway.</summary>
    private async Task Watch()
    {
        var idleSeconds = 0f;
        var lastProgress = 0f;
        while (!Request.IsDone)
        {
            var progress = Request.Progress;
            if (_isDebug)
                Log.Info($"{progress} - {idleSeconds} : {Request.Url}");
            if (progress > lastProgress)
            {
                idleSeconds = 0;
                lastProgress = progress;
            }
            else if (idleSeconds > _updateTimeout)
            {
                Request.Abort();
                return;
            }
            await Wait.NextUpdate();
            idleSeconds += GameTime.Unscaled.Delta;
        }
    }
}
