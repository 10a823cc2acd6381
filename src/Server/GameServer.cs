using System.Text;
using System.Web;

namespace Server;

/// <summary>
/// Keeps accounts, texts, boards and parcels, and answers as the game's server on the internet would. It runs wherever somebody
/// calls <see cref="Answer"/>, from any thread. What a request changed is on the disc before its answer is given, and forgotten if it can't get there.
/// </summary>
public sealed class GameServer
{
    /// <summary>Some hundreds of players with the copies of their games.</summary>
    public const int UsualMegabytes = 64;

    private const int MostRecords = 100;
    private const int UsualRecords = 10;
    private const int LongestName = 128;
    private const int LongestMetadata = 4096;
    private const string Nothing = "{}";

    private readonly Lock _lock = new();
    private readonly Func<DateTimeOffset> _now;
    private readonly string _key;
    private readonly ServerFile _file;
    private readonly ServerData _data;
    private readonly LoginTokens _tokens;
    private readonly Accounts _accounts;
    private readonly StoredObjects _objects;
    private readonly Neighbours _neighbours;
    private readonly Contests _contests;
    private readonly Gifts _gifts;

    /// <param name="folder">Holds the server's file, for this server alone.</param>
    /// <param name="key">What programs name that may ask at all.</param>
    /// <param name="now">The time with its zone, in which the neighbours live.</param>
    /// <param name="cipher">Keeps the ids and codes that open accounts out of sight. Without it only the file's rights protect them.</param>
    /// <param name="mostMegabytes">How long the file may become.</param>
    /// <param name="newId">Draws the ids of accounts and contests, from which it follows who plays there and how. Usually they are drawn by lot.</param>
    public GameServer(
        string folder, string key, Neighbourhood neighbourhood, IReadOnlyList<GiftPlan> gifts, Func<DateTimeOffset> now, IServerCipher? cipher = null,
        double mostMegabytes = UsualMegabytes, Func<Guid>? newId = null)
    {
        newId ??= Guid.NewGuid;
        _now = now;
        _key = key;
        _file = new ServerFile(folder, cipher, mostMegabytes);
        _data = _file.Read();
        _tokens = new LoginTokens(_data.SigningKey);
        _accounts = new Accounts(_data.Accounts, _data.Deleted, newId);
        _objects = new StoredObjects(_data.Objects);
        _neighbours = new Neighbours(neighbourhood);
        _contests = new Contests(_data, _accounts, _neighbours, newId);
        _gifts = new Gifts(gifts);
    }

    /// <summary>Where a file lies now that could not be read at the start, so that everybody begins anew.</summary>
    public string? DamagedFile => _file.PutAside;

    /// <summary>Everybody who has an account in the folder's file, which a server may be using. None if it is damaged.</summary>
    public static IReadOnlyList<PlayerEntry>? ReadPlayers(string folder) =>
        new ServerFile(folder, cipher: null, UsualMegabytes).TryRead() is { } data ? [.. data.Accounts.Select(account => PlayerEntry.Of(account, data.Objects))] : null;

    /// <summary>Forgets a player with all that they left here, and lets their game in no more. False if there is none with this id.</summary>
    public bool Delete(string id)
    {
        lock (_lock)
        {
            if (!_accounts.Delete(id))
                return false;
            _data.ForgetWhoLeft();
            Keep();
            return true;
        }
    }

    /// <param name="method">Such as "POST".</param>
    /// <param name="address">Path and query, whatever host they were sent to.</param>
    /// <param name="authorization">The header of that name.</param>
    /// <param name="body">The JSON text that was sent.</param>
    public ServerAnswer Answer(string method, Uri address, string? authorization, string? body)
    {
        try
        {
            var request = new Request(method, address, authorization, body);
            var path = request.Address.AbsolutePath.Trim('/').Split('/');
            if (path is ["v2", "account", "authenticate" or "link", "email"])
                request = HashPassword(request, path[2] == "link");
            lock (_lock)
                return new ServerAnswer(200, Serve(request, path));
        }
        catch (Refusal refusal)
        {
            return ServerAnswer.Refuse(refusal.Status, refusal.Code, refusal.Message, refusal.Trouble);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return ServerAnswer.Refuse(503, Refusal.Unavailable, "The server can't keep anything now.", exception.Message);
        }
    }

    /// <summary>It takes a while, and meanwhile others are served.</summary>
    private Request HashPassword(Request request, bool isSignedIn)
    {
        var credentials = request.Read<Credentials>();
        byte[] salt;
        lock (_lock)
        {
            if (isSignedIn)
                CallerOf(request);
            else
                CheckKey(request);
            salt = _accounts.SaltFor(credentials, _now());
        }
        return request with { Known = credentials with { PasswordHash = Passwords.HashOf(credentials.Password!, salt) } };
    }

    private string Serve(Request request, string[] path)
    {
        return (request.Method, path) switch
        {
            ("GET", ["healthcheck"]) => Nothing,
            ("POST", ["v2", "account", "authenticate", var way]) => LogIn(request, way),
            ("POST", ["v2", "account", "session", "refresh"]) => Renew(request),
            _ => Serve(request, path, CallerOf(request)),
        };
    }

    private string Serve(Request request, string[] path, Account caller)
    {
        var now = _now();
        switch (request.Method, path)
        {
            case ("GET", ["v2", "account"]):
                return ServerJson.Write(AccountAnswer.Of(caller));
            case ("PUT", ["v2", "account"]):
                var profile = request.Read<ProfileRequest>();
                CheckLength(LongestName, profile.Username, profile.DisplayName, profile.AvatarUrl);
                caller.Username = string.IsNullOrEmpty(profile.Username) ? caller.Username : profile.Username;
                caller.DisplayName = profile.DisplayName ?? caller.DisplayName;
                caller.AvatarUrl = profile.AvatarUrl ?? caller.AvatarUrl;
                return Keep();
            case ("POST", ["v2", "account", "link", var way]):
                _accounts.Link(caller, way, request.Credentials);
                return Keep();
            case ("POST", ["v2", "account", "unlink", var way]):
                Accounts.Unlink(caller, way, request.Credentials);
                return Keep();
            case ("POST", ["v2", "storage"]):
                return ServerJson.Write(_objects.Read(caller, request.Read<ReadObjects>()));
            case ("PUT", ["v2", "storage"]):
                return Keep(_objects.Write(caller, request.Read<WriteObjects>()));
            case ("GET", ["v2", "tournament", var id]):
                return Keep(_contests.List(caller, id, request.All("owner_ids"), request.Limit, now));
            case ("GET", ["v2", "leaderboard", var id]):
                return Keep(_contests.ListLeague(id, request.All("owner_ids"), request.Limit, now));
            case ("POST", ["v2", "leaderboard", var id]):
                return Keep(_contests.SetLeagueScore(caller, id, request.Read<LeagueScore>(), now));
            case ("DELETE", ["v2", "leaderboard", var id]):
                _contests.LeaveLeague(caller, id);
                return Keep();
            case ("GET", ["v2", "user"]):
                var metadata = _contests.MetadataFor(caller);
                return ServerJson.Write(new { users = request.All("ids").Take(MostRecords).Select(id => UserOf(id, metadata)).OfType<UserAnswer>() });
            case ("POST", ["v2", "rpc", var id]):
                return ServerJson.Write(new { id, payload = Call(id, request.Read<string>(), caller, now) });
            default:
                throw Refusal.NotFound("Not Found");
        }
    }

    private string Call(string procedure, string payload, Account caller, DateTimeOffset now)
    {
        switch (procedure)
        {
            case "join_tournament":
                return Keep(new { id = _contests.Join(caller, ServerJson.Read<JoinRequest>(payload), now) });
            case "update_tournament_score":
                _contests.SetScore(caller, ServerJson.Read<ScoreRequest>(payload), now);
                return Keep(new { ok = true });
            case "profile_update":
                // Others read it as they get it, so it must be a JSON object.
                var shown = ServerJson.ReadObject(payload);
                CheckLength(LongestMetadata, shown);
                caller.Metadata = shown;
                return Keep();
            case "get_gifts":
                return ServerJson.Write(_gifts.DueFor(caller, ServerJson.Read<GiftsRequest>(payload).Language, now));
            case "accept_gift":
                _gifts.Accept(caller, ServerJson.Read<AcceptRequest>(payload).Id, now);
                return Keep();
            case "get_current_time":
                return ServerJson.Write(new { current_time = new { seconds = now.ToUnixTimeSeconds(), nanos = now.Millisecond * 1_000_000 } });
            case "uss":
                return """{"data":{"state":{}}}""";
            default:
                throw Refusal.NotFound("RPC function not found");
        }
    }

    private string LogIn(Request request, string way)
    {
        CheckKey(request);
        CheckLength(LongestName, request.First("username"));
        var (account, isNew) = _accounts.LogIn(way, request.Credentials, request.First("create") != "false", request.First("username"), _now());
        var answer = _tokens.Issue(account, Accounts.MarkOf(way, request.Credentials), isNew);
        return isNew ? Keep(answer) : ServerJson.Write(answer);
    }

    private string Renew(Request request)
    {
        CheckKey(request);
        var claims = _tokens.ReadRenewal(request.Read<RenewalRequest>().Token ?? "");
        var account = FindWhoMayEnter(claims) ?? throw Refusal.NotSignedIn("Refresh token invalid or expired.");
        return ServerJson.Write(_tokens.Issue(account, claims!.Way, isNew: false));
    }

    private void CheckKey(Request request)
    {
        if (request.Authorization != $"Basic {Convert.ToBase64String(Encoding.UTF8.GetBytes($"{_key}:"))}")
            throw Refusal.NotSignedIn("Server key invalid");
    }

    private Account CallerOf(Request request)
    {
        const string prefix = "Bearer ";
        var token = request.Authorization?.StartsWith(prefix, StringComparison.Ordinal) == true ? request.Authorization[prefix.Length..] : "";
        return FindWhoMayEnter(_tokens.ReadLogin(token)) ?? throw Refusal.NotSignedIn("Auth token invalid");
    }

    private Account? FindWhoMayEnter(LoginClaims? claims) => _accounts.Find(claims?.Uid) is { } account && Accounts.IsOpen(account, claims!.Way) ? account : null;

    private static void CheckLength(int longest, params ReadOnlySpan<string?> texts)
    {
        foreach (var text in texts)
        {
            if (text?.Length > longest)
                throw Refusal.Invalid($"More than {longest} letters.");
        }
    }

    private UserAnswer? UserOf(string id, IReadOnlyDictionary<string, string> metadata)
    {
        if (_accounts.Find(id) is { } account)
            return UserAnswer.Of(account);
        return _neighbours.Find(id) is { } neighbour
            ? new UserAnswer(neighbour.Id, neighbour.Name, neighbour.Name, $"{neighbour.Face}", metadata.GetValueOrDefault(id, Nothing))
            : null;
    }

    private string Keep(object? answer = null)
    {
        try
        {
            _file.Write(_data);
        }
        catch
        {
            // Nobody may see what the next start wouldn't know.
            _data.Become(_file.ReadKept());
            throw;
        }
        return answer is null ? Nothing : ServerJson.Write(answer);
    }

    private sealed record Request(string Method, Uri Address, string? Authorization, string? Body)
    {
        private readonly System.Collections.Specialized.NameValueCollection _query = HttpUtility.ParseQueryString(Address.Query);

        public int Limit => int.TryParse(First("limit"), out var limit) ? Math.Clamp(limit, 1, MostRecords) : UsualRecords;

        /// <summary>With the hash of its password, if it has one.</summary>
        public Credentials? Known { get; init; }

        public Credentials Credentials => Known ?? Read<Credentials>();

        public string? First(string name) => All(name).FirstOrDefault();

        public string[] All(string name) => _query.GetValues(name) ?? [];

        public T Read<T>() => ServerJson.Read<T>(Body);
    }
}

internal sealed record ProfileRequest(string? Username = null, string? DisplayName = null, string? AvatarUrl = null);

internal sealed record RenewalRequest(string? Token = null);

internal sealed record UserAnswer(string Id, string Username, string DisplayName, string AvatarUrl, string Metadata)
{
    public static UserAnswer Of(Account account) => new(account.Id, account.Username, account.ShownName, account.AvatarUrl, account.Metadata);
}

internal sealed record DeviceAnswer(string Id);

internal sealed record AccountAnswer(UserAnswer User, string? Email, string? CustomId, IReadOnlyList<DeviceAnswer> Devices)
{
    public static AccountAnswer Of(Account account) =>
        new(UserAnswer.Of(account), account.Email?.Text, account.CustomId?.Text, [.. account.DeviceIds.Select(id => new DeviceAnswer(id.Text))]);
}
