/*
 * Checks web transfers and datagrams against small servers on the same machine. The transfers run
 * through Host.RunInRealTime, which drives a task to its end and passes on its result or
 * exception. Failure wraps this for requests that have to fail, and returns the exception for a
 * closer look.
 */
using System.Net;
using System.Net.Sockets;

namespace Engine.Tests;

public sealed class WebTests : HostTest
{
    [Fact]
    public void AnAnswerComesBackToTheFrameLoop()
    {
        using var server = new WebServer(async (request, response) =>
        {
            var body = await new StreamReader(request.InputStream).ReadToEndAsync();
            response.AddHeader("X-Mood", "merry");
            await WebServer.Write(response, $"{request.HttpMethod} {request.ContentType} {request.Headers["X-Name"]} {body}");
        });
        using var request = WebTransfer.Form(server.Url, [new("a b", "ä&c")]);
        request.Headers["X-Name"] = "bee";
        // Set after the await in Send, so it tells which thread the method went on with; it has to
        // be the one that runs the host.
        var thread = 0;

        Host.RunInRealTime(Send());

        Assert.Equal(Environment.CurrentManagedThreadId, thread);
        // Form encoding turns the space into "+", "ä" into its two UTF-8 bytes and "&" into %26.
        Assert.Equal((200, "POST application/x-www-form-urlencoded bee a+b=%C3%A4%26c"), (request.ResponseCode, request.Text));
        Assert.Contains(new("X-Mood", "merry"), request.ResponseHeaders);

        async Task Send()
        {
            await request.Send();
            thread = Environment.CurrentManagedThreadId;
        }
    }

    [Fact]
    public void FailuresSayWhatHappened()
    {
        using var broken = new WebServer("no luck", 500);
        // Never writes or closes a response, so its requests stay open until they time out, are
        // aborted or are cancelled.
        using var silent = new WebServer((_, _) => Task.CompletedTask);

        using var refused = new WebTransfer("GET", broken.Url);
        Assert.Equal(500, Failure(refused).ResponseCode);
        // An error status throws, but the body that came with it can still be read.
        Assert.Equal("no luck", refused.Text);

        using var damaged = new WebServer((_, response) =>
        {
            response.AddHeader("Content-Encoding", "gzip");
            return WebServer.Write(response, "not packed at all");
        });
        using var unreadable = new WebTransfer("GET", damaged.Url);
        // The status arrived as 200 before unpacking failed, so a good status alone doesn't make a
        // success.
        Assert.Equal(200, Failure(unreadable).ResponseCode);

        using var late = new WebTransfer("GET", silent.Url) { TimeoutSeconds = 1 };
        Assert.Equal("Request timeout", Failure(late).Message);

        using var aborted = new WebTransfer("GET", silent.Url);
        var sending = aborted.Send();
        // Send has been called but not yet waited for, so this hits a request that has begun.
        // Abort ends in the transfer's own exception, a cancelled token in
        // OperationCanceledException.
        aborted.Abort();
        Assert.Throws<WebTransferException>(() => Host.RunInRealTime(sending));

        using var cancellation = new CancellationTokenSource();
        using var cancelled = new WebTransfer("GET", silent.Url);
        sending = cancelled.Send(cancellation.Token);
        cancellation.Cancel();
        Assert.Throws<OperationCanceledException>(() => Host.RunInRealTime(sending));

        using var lonely = new WebTransfer("GET", "http://example.com/");
        Assert.Equal("There is no network", Failure(lonely).Message);
    }

    [Fact]
    public void ADatagramIsAnsweredOrGivenUp()
    {
        using var server = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        var address = (IPEndPoint)server.Client.LocalEndPoint!;
        var answer = Datagrams.Ask(address, "ping"u8.ToArray(), TimeSpan.FromSeconds(5));
        IPEndPoint? from = null;
        // Receive blocks this thread, so the question has to go out without the host being run.
        Assert.Equal("ping"u8, server.Receive(ref from));
        server.Send("pong"u8, from);
        Assert.Equal("pong"u8, Host.RunInRealTime(answer));

        // The socket is still open but nobody answers now, so the 50 ms run out.
        Assert.Throws<TimeoutException>(() => Host.RunInRealTime(Datagrams.Ask(address, "ping"u8.ToArray(), TimeSpan.FromMilliseconds(50))));
    }

    /// <summary>
    /// Assert.Throws wants exactly this type, so a success or another exception fails the test.
    /// </summary>
    private WebTransferException Failure(WebTransfer request) => Assert.Throws<WebTransferException>(() => Host.RunInRealTime(request.Send()));
}
