using System.Net;
using System.Security.Authentication;
using Orvat.Framework.Http;
using Orvat.Framework.Rest;
using Orvat.HollinOfUsko.Balance.Data;
using HttpClient = Orvat.Framework.Http.HttpClient;

namespace Game.Tests.Framework;

public sealed class HttpTests : HostTest
{
    /// <summary>Tells what it was asked.</summary>
    private readonly WebServer _echo = new(async (request, response) =>
        await WebServer.Write(
            response,
            $"{request.HttpMethod} {request.RawUrl} {request.Headers["X-Key"]} {request.ContentType} {await new StreamReader(request.InputStream).ReadToEndAsync()}"));

    [Fact]
    public void RequestsCarryTheClientsDefaults()
    {
        var client = new HttpClient(_echo.Url, new() { ["X-Key"] = "k" }, new() { ["a"] = "1" });
        using var request = client.GetRequest(HttpMethod.Post, "levels?x=0");
        request.AddQueryParam("b", "2 3", shouldUpdateRequestUrl: true);
        request.AddQueryParam("c", "4", shouldUpdateRequestUrl: true);
        request.AddBody("first", "text/plain");
        request.AddBody("second", "text/html");

        Assert.Equal("POST /levels?x=0&a=1&b=2%203&c=4 k text/plain first", Host.RunInRealTime(request.ProcessAsText()).Content);
        Assert.Contains("Warning: Request body can only be set once", Host.LogLines);
    }

    [Fact]
    public void AnswersAreReadAsMessagesOrFail()
    {
        using var server = new WebServer("{\"major\": 3, \"colour\": 1}");
        using var message = new HttpRequest(server.Url, HttpMethod.Get);
        Assert.Equal(3, Host.RunInRealTime(message.ProcessAsText<VersionBalance>()).Data!.Major);

        using var silent = new WebServer("", 204);
        using var empty = new HttpRequest(silent.Url, HttpMethod.Get);
        Assert.Equal("Response has empty body", Host.RunInRealTime(empty.ProcessAsText()).ErrorMessage);
        Assert.False(empty.Result().IsError);

        using var broken = new WebServer("", 500);
        using var failing = new HttpRequest(broken.Url, HttpMethod.Get);
        Assert.Throws<WebTransferException>(() => Host.RunInRealTime(failing.ProcessAsBytes()));
        Assert.Throws<ServerException>(() => failing.Result().ErrorHandling());
    }

    [Fact]
    public void AnAnswerIsReadAsASound()
    {
        // Half a second of a mono sound, 8000 bytes long each second, behind a note of an odd length.
        byte[] wave =
        [
            .. "RIFF"u8, 0, 0, 0, 0, .. "WAVE"u8, .. "note"u8, 3, 0, 0, 0, 1, 2, 3, 0,
            .. "fmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, 0x40, 0x1f, 0, 0, 0x40, 0x1f, 0, 0, 1, 0, 8, 0, .. "data"u8, 0xa0, 0x0f, 0, 0, .. new byte[4000],
        ];
        using var server = new WebServer(async (_, response) =>
        {
            await response.OutputStream.WriteAsync(wave);
            response.Close();
        });
        using var request = new HttpRequest(server.Url, HttpMethod.Get);
        Host.RunInRealTime(request.Send());
        Assert.Equal(0.5f, request.GetAudioClip().Data!.Seconds);
        Assert.Throws<InvalidDataException>(() => request.GetAssetBundle());
    }

    [Fact]
    public void ATransferWithoutHeadwayIsEnded()
    {
        using var silent = new WebServer((_, _) => Task.CompletedTask);
        using var request = new HttpRequest(silent.Url, HttpMethod.Get);
        Assert.Throws<ArgumentException>(() => request.SetTimeouts(20, 10));
        request.SetTimeouts(0.2f, 0);
        Assert.Throws<WebTransferException>(() => Host.RunInRealTime(request.Send()));
    }

    [Fact]
    public void ErrorsGoToTheActionForThem()
    {
        var response = new HttpResponse("no", HttpStatusCode.Unauthorized, "", "");
        var isHandled = false;
        response.ErrorHandling(new Dictionary<HttpStatusCode, Action> { [HttpStatusCode.Unauthorized] = () => isHandled = true });
        Assert.True(isHandled);
        Assert.Throws<AuthenticationException>(() => response.ErrorHandling());
    }

    [Theory]
    [InlineData("https://www.example.com/a", "example.com")]
    [InlineData("HTTP://api.example.com", "api.example")]
    [InlineData("example.com", "example.com")]
    public void FindsTheDomainOfAnAddress(string url, string domain) => Assert.Equal(domain, HttpClient.DomainName(url));

    [Fact]
    public void RestParametersGoWhereTheirTypeSays()
    {
        var client = new RestClient(_echo.Url);

        Assert.Equal("GET /a/7/7?q=1 k", Echo(new RestRequest("a/{id}/{id}", Method.GET)
            .AddParameter("id", 7, ParameterType.UrlSegment).AddQueryParameter("q", "1").AddHeader("X-Key", "k")));
        Assert.Equal("POST /b  application/x-www-form-urlencoded n=5", Echo(new RestRequest("b", Method.POST).AddParameter("n", 5)));
        Assert.Equal("POST /b  application/json {}", Echo(new RestRequest("b", Method.POST)
            .AddParameter("n", 5).AddParameter("application/json", "{}", ParameterType.RequestBody)));
        Assert.Equal("PUT /c   xy", Echo(new RestRequest("c", Method.PUT).AddParameter("", new MemoryStream("xy"u8.ToArray()), ParameterType.RequestBody)));

        Assert.Equal("DELETE /d", Host.RunInRealTime(client.ExecuteTaskAsync(new RestRequest("d", Method.DELETE))).Content.TrimEnd());

        var nobody = new RestClient("http://127.0.0.1:1/");
        var missing = nobody.Execute(new RestRequest("", Method.GET));
        Assert.Equal(default, missing.StatusCode);
        Assert.Equal(missing.ErrorMessage, Assert.Throws<WebTransferException>(() =>
            Host.RunInRealTime(nobody.ExecuteTaskAsync(new RestRequest("", Method.GET)))).Message);

        string Echo(IRestRequest request) => client.Execute(request).Content.TrimEnd();
    }
}
