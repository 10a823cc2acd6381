using System.Net;
using System.Net.Sockets;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvat.Analytics;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>A collector on this computer, for testers and tests. It checks what comes as a true one would.</summary>
public sealed class LocalCollector : IDisposable
{
    private const int OK = 200;
    private const int BadRequest = 400;

    private readonly HttpListener _listener = new();
    private readonly HashSet<string> _guids = [];
    private readonly List<JObject> _events = [];

    public LocalCollector()
    {
        // Other names need rights on Windows.
        Url = $"http://localhost:{FindFreePort()}/";
        _listener.Prefixes.Add(Url);
        _listener.Start();
        Serve().Forget();
    }

    public string Url { get; }

    public string Key { get; } = $"{Guid.NewGuid():N}";

    /// <summary>What it answers to a batch that it could take. It takes it only with a number that says so.</summary>
    public int Answer { get; set; } = OK;

    /// <summary>Each once, in the order of arrival.</summary>
    public IReadOnlyList<JObject> Events => _events;

    /// <summary>How many came again.</summary>
    public int Repeats { get; private set; }

    public void Dispose() => _listener.Close();

    private static int FindFreePort()
    {
        using var socket = new TcpListener(IPAddress.Loopback, 0);
        socket.Start();
        return ((IPEndPoint)socket.LocalEndpoint).Port;
    }

    private async ValueTask Serve()
    {
        while (_listener.IsListening)
        {
            try
            {
                var context = await _listener.GetContextAsync();
                using var reader = new StreamReader(context.Request.InputStream);
                context.Response.StatusCode = Take(await reader.ReadToEndAsync(), context.Request.Headers["security"]);
                context.Response.Close();
            }
            catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException or IOException)
            {
                // Somebody has hung up.
            }
        }
    }

    private int Take(string batch, string? security)
    {
        if (security != OrvatAnalyticsApi.MD5Hash(batch + Key))
            return BadRequest;
        if (Answer is < 200 or >= 300)
            return Answer;
        try
        {
            // Dates stay the texts that they came as.
            using var reader = new JsonTextReader(new StringReader(batch)) { DateParseHandling = DateParseHandling.None };
            foreach (var told in JObject.Load(reader)["batch_data"]!.Cast<JObject>())
                if (_guids.Add((string?)told.SelectToken("common_data.event_guid") ?? ""))
                    _events.Add(told);
                else
                    Repeats++;
        }
        catch (JsonException)
        {
            return BadRequest;
        }
        return Answer;
    }
}
