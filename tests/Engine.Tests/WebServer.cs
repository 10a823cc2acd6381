/*
 * Runs an HTTP listener on a free local port and hands each request to the function given by the
 * test. The constructor starts listening and moves the Serve loop to the thread pool, which leaves
 * the test's thread free to send and wait. Dispose closes the listener, and that ends the loop.
 */
using System.Net;
using System.Net.Sockets;

namespace Engine.Tests;

/// <summary>Answers web requests on this machine, each as the test says.</summary>
public sealed class WebServer : IDisposable
{
    private readonly HttpListener _listener = new();
    private readonly Func<HttpListenerRequest, HttpListenerResponse, Task> _answer;

    public WebServer(Func<HttpListenerRequest, HttpListenerResponse, Task> answer)
    {
        _answer = answer;
        Url = $"http://127.0.0.1:{FreePort()}/";
        _listener.Prefixes.Add(Url);
        _listener.Start();
        Task.Run(Serve);
    }

    /// <summary>Gives every request the same answer.</summary>
    public WebServer(string text, int status = 200) : this((_, response) => Write(response, text, status))
    {
    }

    public string Url { get; }

    public int Requests { get; private set; }

    /// <summary>
    /// Closing the response completes it; an answer function that never does so leaves its client
    /// waiting.
    /// </summary>
    public static async Task Write(HttpListenerResponse response, string text, int status = 200)
    {
        response.StatusCode = status;
        await response.OutputStream.WriteAsync(System.Text.Encoding.UTF8.GetBytes(text));
        response.Close();
    }

    public void Dispose() => _listener.Close();

    /// <summary>
    /// Port 0 lets the system choose; the socket is closed on return, so that the listener can take
    /// the number.
    /// </summary>
    private static int FreePort()
    {
        using var socket = new TcpListener(IPAddress.Loopback, 0);
        socket.Start();
        return ((IPEndPoint)socket.LocalEndpoint).Port;
    }

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                var context = await _listener.GetContextAsync();
                Requests++;
                // Not awaited, so an answer that takes long doesn't hold up the next request.
                _ = _answer(context.Request, context.Response);
            }
        }
        catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }
}
