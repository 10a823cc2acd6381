using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using Server;

// The game's own server over a port, for two games on one computer.
// dotnet run --project src/HomeServer -- --port 7350 --folder DATA --key defaultkey
// --host NAME serves requests to that name as well, such as those that a server with https hands on.
const int mostBytes = 1024 * 1024;

var options = new ConfigurationBuilder().AddCommandLine(args).Build();
var port = int.Parse(options["port"] ?? "7350");
var folder = Path.GetFullPath(options["folder"] ?? "home-server");

// A second server would overwrite what the first one keeps here.
Directory.CreateDirectory(folder);
FileStream folderLock;
try
{
    folderLock = new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
}
catch (IOException)
{
    Console.Error.WriteLine($"Another server works in {folder}.");
    return 1;
}

using (folderLock)
{
    var server = new GameServer(
        folder, options["key"] ?? "defaultkey", Content<Neighbourhood>("neighbours.json"), Content<IReadOnlyList<GiftPlan>>("gifts.json"), () => DateTimeOffset.Now);
    var builder = WebApplication.CreateSlimBuilder();
    builder.Logging.SetMinimumLevel(LogLevel.Warning);
    // Only this computer: whoever opens it to a whole house puts a server with https before it.
    builder.WebHost.ConfigureKestrel(kestrel =>
    {
        kestrel.ListenLocalhost(port);
        kestrel.Limits.MaxRequestBodySize = mostBytes;
    });
    // A page in a browser must not reach the server under a name of its own.
    builder.Services.AddHostFiltering(filter => filter.AllowedHosts = ["localhost", "127.0.0.1", "[::1]", .. options["host"] is { } host ? [host] : Array.Empty<string>()]);
    var app = builder.Build();
    app.UseHostFiltering();
    app.Run(async context =>
    {
        using var reader = new StreamReader(context.Request.Body);
        var body = await reader.ReadToEndAsync();
        var address = new Uri($"http://localhost{context.Request.Path.ToUriComponent()}{context.Request.QueryString}");
        var answer = server.Answer(context.Request.Method, address, context.Request.Headers.Authorization, body);
        context.Response.StatusCode = answer.Status;
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(answer.Json);
    });
    Console.WriteLine($"The server answers at http://localhost:{port} and keeps its data in {folder}. Ctrl+C ends it.");
    await app.RunAsync();
}
return 0;

static T Content<T>(string name) => ServerJson.ReadContent<T>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, name)));
