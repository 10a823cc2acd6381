using System.Net;
using System.Text;

namespace Engine;

/// <summary>
/// One transfer over the web. It runs beside the frames, and whoever awaits it goes on in the frame loop.
/// Headers, body and time-out are set before it is sent.
/// </summary>
public sealed class WebTransfer(string method, string url) : IDisposable
{
    /// <summary>What a transfer of unknown length counts as half of.</summary>
    private const float UsualBytes = 1 << 20;

    /// <summary>Certificates are checked as the system does it, against its authorities and the host's name.</summary>
    private static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        UseCookies = false,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    private readonly CancellationTokenSource _abort = new();
    private volatile float _progress;
    private volatile bool _isDone;
    private bool _isSent;

    public string Method { get; } = method;

    public string Url { get; set; } = url;

    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    public byte[]? Body { get; set; }

    public string? ContentType { get; set; }

    /// <summary>Sends the body in pieces, without its length.</summary>
    public bool IsChunked { get; set; }

    /// <summary>Whole seconds for all of it; 0 for no limit.</summary>
    public int TimeoutSeconds { get; set; }

    /// <summary>Takes the answer in place of <see cref="Data"/>, for what is too large for the memory. It is up to the caller.</summary>
    public Stream? Output { get; set; }

    /// <summary>True once everything below is known.</summary>
    public bool IsDone => _isDone;

    /// <summary>From 0 to 1. Without a stated length it rises with every piece and reaches 1 only at the end.</summary>
    public float Progress => _progress;

    /// <summary>0 when no answer came.</summary>
    public int ResponseCode { get; private set; }

    /// <summary>Why the transfer failed; none if it did not.</summary>
    public string? Error { get; private set; }

    public byte[] Data { get; private set; } = [];

    public string Text => field ??= new StreamReader(new MemoryStream(Data), Encoding.UTF8).ReadToEnd();

    public IReadOnlyList<KeyValuePair<string, string>> ResponseHeaders { get; private set; } = [];

    /// <summary>Sends the fields as a web page's form does.</summary>
    public static WebTransfer Form(string url, IEnumerable<KeyValuePair<string, string>> fields) => new("POST", url)
    {
        Body = Encoding.ASCII.GetBytes(string.Join('&', fields.Select(field => $"{WebUtility.UrlEncode(field.Key)}={WebUtility.UrlEncode(field.Value)}"))),
        ContentType = "application/x-www-form-urlencoded",
    };

    /// <summary>Ends with a <see cref="WebTransferException"/> when no answer comes or the answer is an error, which can be read here all the same.</summary>
    public async Task Send(CancellationToken cancellation = default)
    {
        await Start(cancellation);
        cancellation.ThrowIfCancellationRequested();
        ThrowError();
    }

    /// <summary>Stops the calling thread until the transfer is over. A failure is only told by <see cref="Error"/>.</summary>
    public void SendAndWait() => Start(CancellationToken.None).GetAwaiter().GetResult();

    /// <summary>Lets a running transfer fail.</summary>
    public void Abort() => _abort.Cancel();

    public void Dispose() => Abort();

    private void ThrowError()
    {
        if (Error is not null)
            throw new WebTransferException(Error, ResponseCode);
    }

    private Task Start(CancellationToken cancellation)
    {
        if (_isSent)
            throw new InvalidOperationException($"The request to {Url} was sent already");
        _isSent = true;
        return Task.Run(() => Run(cancellation), CancellationToken.None);
    }

    private async Task Run(CancellationToken cancellation)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancellation, _abort.Token);
        if (TimeoutSeconds > 0)
            limit.CancelAfter(TimeSpan.FromSeconds(TimeoutSeconds));
        try
        {
            await Transfer(limit.Token).ConfigureAwait(false);
        }
        catch (OperationCanceledException)
        {
            Error = _abort.IsCancellationRequested || cancellation.IsCancellationRequested ? "Request aborted" : "Request timeout";
        }
        catch (Exception exception) when (exception is HttpRequestException or IOException or FormatException or InvalidOperationException or NotSupportedException
            or InvalidDataException)
        {
            Error = exception.Message;
        }
        finally
        {
            _progress = 1;
            _isDone = true;
        }
    }

    private async Task Transfer(CancellationToken cancellation)
    {
        var address = new Uri(Url);
        // Looking up a name without a network takes seconds to fail.
        if (Device.Reachability == NetworkReachability.None && !address.IsLoopback)
            throw new IOException("There is no network");
        using var message = Message(address);
        using var response = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, cancellation).ConfigureAwait(false);
        ResponseHeaders = [.. response.Headers.Concat(response.Content.Headers).Select(header => KeyValuePair.Create(header.Key, string.Join(", ", header.Value)))];
        ResponseCode = (int)response.StatusCode;
        Data = await Read(response.Content, cancellation).ConfigureAwait(false);
        if (ResponseCode >= 400)
            Error = $"HTTP/{response.Version} {ResponseCode} {response.ReasonPhrase}";
    }

    private HttpRequestMessage Message(Uri address)
    {
        var message = new HttpRequestMessage(new HttpMethod(Method), address);
        if (Body is not null)
        {
            message.Content = new ByteArrayContent(Body);
            if (ContentType is not null)
                message.Content.Headers.TryAddWithoutValidation("Content-Type", ContentType);
            if (IsChunked)
                message.Headers.TransferEncodingChunked = true;
        }
        foreach (var (name, value) in Headers)
            // Some headers belong to the body, and the message refuses them.
            if (!message.Headers.TryAddWithoutValidation(name, value) && message.Content is { } content)
            {
                content.Headers.Remove(name);
                content.Headers.TryAddWithoutValidation(name, value);
            }
        return message;
    }

    private async Task<byte[]> Read(HttpContent content, CancellationToken cancellation)
    {
        var length = content.Headers.ContentLength;
        using var memory = new MemoryStream();
        var all = Output ?? memory;
        var total = 0L;
        using var stream = await content.ReadAsStreamAsync(cancellation).ConfigureAwait(false);
        var piece = new byte[16 * 1024];
        int count;
        while ((count = await stream.ReadAsync(piece, cancellation).ConfigureAwait(false)) > 0)
        {
            all.Write(piece, 0, count);
            total += count;
            _progress = length > 0 ? (float)total / length.Value : total / (total + UsualBytes);
        }
        return memory.ToArray();
    }
}
