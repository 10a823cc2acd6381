/*
 * Runs the game server from the command line and returns 0 on success, 1 on failure. Options are
 * read first; help and the list of players are answered without locking the folder. Anything else
 * takes the lock, builds the GameServer, and then either deletes one account or serves requests
 * until shutdown. Each request passes through Answer, which turns it into a call of
 * GameServer.Answer and failures into refusals.
 */
using System.Globalization;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using HomeServer;
using Server;

// The game's own server over a port, for two games on one computer and whoever runs one for friends.
const int mostBytes = 1024 * 1024;

ServerOptions options;
try
{
    options = ServerOptions.Read(args);
}
catch (FormatException exception)
{
    // Wrong options end the program here, before any folder is touched.
    return Fail($"{exception.Message} --help shows what there is.");
}
if (options.IsHelpWanted)
{
    Console.WriteLine(ServerOptions.Help);
    return 0;
}

// Declared outside the try so that the finally block can release it on every way out.
FileStream? folderLock = null;
try
{
    // Reading is safe at any time.
    if (options.ArePlayersWanted)
        return ShowPlayers(options.Folder);
    // A second server would overwrite what the first one keeps here.
    Directory.CreateDirectory(options.Folder);
    folderLock = TryLock(options.Folder);
    if (folderLock is null)
        return Fail($"Another server works in {options.Folder}.");
    var server = new GameServer(
        options.Folder, options.Key, Content<Neighbourhood>("neighbours.json"), Content<IReadOnlyList<GiftPlan>>("gifts.json"), () => DateTimeOffset.Now,
        mostMegabytes: options.Megabytes);
    if (server.DamagedFile is { } damaged)
        Tell($"server.json can't be read and lies now at {damaged}. Nobody is known here any more: end the server and bring back a copy of the file, or let everybody begin anew.");
    // Done under the lock, so no running server can write the deleted account back from its
    // memory.
    if (options.Deleted is { } player)
        return server.Delete(player) ? 0 : Fail($"Nobody has the id {player}.");
    // The await matters: returning the bare task would run the finally block and give up the lock
    // while the server still works.
    return await Run(server);
}
catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
{
    return Fail(exception.Message);
}
finally
{
    folderLock?.Dispose();
}

async Task<int> Run(GameServer server)
{
    var builder = WebApplication.CreateSlimBuilder();
    // What goes wrong is told below, a line each.
    builder.Logging.SetMinimumLevel(LogLevel.Critical);
    // Only this computer: whoever opens it to a whole house puts a server with https before it.
    builder.WebHost.ConfigureKestrel(kestrel =>
    {
        kestrel.ListenLocalhost(options.Port);
        // A longer body makes the reading in Answer throw BadHttpRequestException, which becomes a
        // refusal with that exception's status.
        kestrel.Limits.MaxRequestBodySize = mostBytes;
    });
    // A page in a browser must not reach the server under a name of its own.
    builder.Services.AddHostFiltering(filter => filter.AllowedHosts = ["localhost", "127.0.0.1", "[::1]", .. options.Host is { } host ? [host] : Array.Empty<string>()]);
    await using var app = builder.Build();
    app.UseHostFiltering();
    // There is no routing here: whatever passes the host filter goes to Answer, with any path and
    // method.
    app.Run(async context =>
    {
        var answer = await Answer(server, context.Request);
        if (answer.Trouble is { } trouble)
            Tell($"{context.Request.Method} {context.Request.Path}: {answer.Status}, {trouble}");
        // Status and content type must be set before the body, since the first write sends the
        // headers.
        context.Response.StatusCode = answer.Status;
        context.Response.ContentType = "application/json";
        await context.Response.WriteAsync(answer.Json);
    });
    // The port is bound here, so the line below appears only once the server can be reached. A
    // port in use throws an IOException, which ends the program with 1.
    await app.StartAsync();
    Console.WriteLine($"The server answers at http://localhost:{options.Port} and keeps its data in {options.Folder}. Ctrl+C ends it.");
    await app.WaitForShutdownAsync();
    return 0;
}

// What turns the writing round would turn the rest of the line as well.
static bool IsSeen(char letter) => char.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format);

static int ShowPlayers(string folder)
{
    // Tells a folder without accounts from one whose file can't be read; both end with 1.
    if (!File.Exists(Path.Combine(folder, "server.json")))
        return Fail($"Nobody has an account in {folder} yet.");
    if (GameServer.ReadPlayers(folder) is not { } players)
        return Fail($"server.json in {folder} is damaged.");
    foreach (var (id, name, since, wish) in players)
    {
        var mark = wish is { } date ? $"  (asked to be deleted on {date:yyyy-MM-dd})" : "";
        Console.WriteLine($"{id}  {since:yyyy-MM-dd}  {string.Concat(name.Where(IsSeen))}{mark}");
    }
    return 0;
}

static async Task<ServerAnswer> Answer(GameServer server, HttpRequest request)
{
    try
    {
        using var reader = new StreamReader(request.Body);
        var body = await reader.ReadToEndAsync();
        // The host is a fixed one, as only path and query are wanted from the address. What the
        // client named as host plays no part.
        var address = new Uri($"http://localhost{request.Path.ToUriComponent()}{request.QueryString}");
        return server.Answer(request.Method, address, request.Headers.Authorization, body);
    }
    catch (BadHttpRequestException exception)
    {
        return ServerAnswer.Refuse(exception.StatusCode, 3, exception.Message);
    }
    catch (Exception exception) when (!request.HttpContext.RequestAborted.IsCancellationRequested)
    {
        // Once the client has gone the filter lets the exception pass, for nobody is left to
        // answer.
        return ServerAnswer.Refuse(500, 13, "The server has a fault.", $"{exception.GetType().Name}: {exception.Message}");
    }
}

static FileStream? TryLock(string folder)
{
    try
    {
        // FileShare.None makes a second opening fail while this stream is open, and DeleteOnClose
        // removes the file when it is disposed. The lock therefore lasts just as long as the
        // stream.
        return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
    }
    catch (IOException)
    {
        return null;
    }
}

// Goes to the error stream, apart from the list of players and the greeting on standard output.
static void Tell(string line) => Console.Error.WriteLine($"{DateTime.Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)} {line}");

// Returns the exit code, so that callers can report and leave in one statement.
static int Fail(string why)
{
    Console.Error.WriteLine(why);
    return 1;
}

// Looks beside the program, not in the working directory. A missing file throws an IOException,
// and the handler above ends the program with its message.
static T Content<T>(string name) => ServerJson.ReadContent<T>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, name)));
