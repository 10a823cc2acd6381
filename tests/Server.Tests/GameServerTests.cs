using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server.Tests;

public sealed class GameServerTests : IDisposable
{
    private const int Cup = 3;
    private const int Arena = 4;
    private const int WeeklyContest = 2;
    private const string Key = "a key";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("server-");
    private DateTimeOffset _now = new(2026, 6, 3, 9, 0, 0, TimeSpan.FromHours(2));
    private GameServer _server;

    public GameServerTests() => _server = Start();

    private string File => Path.Combine(_folder.FullName, "server.json");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void AnAccountIsFoundAgainAfterARestart()
    {
        var login = LogIn("device-of-a-player");
        Assert.True((bool)login["created"]!);
        var id = Get(login, "/v2/account")["user"]!["id"];

        _server = Start();

        Assert.Equal($"{id}", $"{Get(login, "/v2/account")["user"]!["id"]}");
        var renewed = Ask("POST", "/v2/account/session/refresh", Basic(Key), new { token = $"{login["refresh_token"]}" });
        Assert.Equal($"{id}", $"{Get(renewed, "/v2/account")["user"]!["id"]}");
        Assert.False((bool)LogIn("device-of-a-player")["created"]!);
    }

    [Fact]
    public void OnlyWhoHasASignedLoginComesIn()
    {
        var login = LogIn("device-of-a-player");
        var token = $"{login["token"]}".Split('.');
        var forged = $"{token[0]}.{token[1][..^2]}AA.{token[2]}";
        Assert.Equal(401, Status("GET", "/v2/account", $"Bearer {forged}"));
        Assert.Equal(401, Status("GET", "/v2/account", $"Bearer {login["refresh_token"]}"));
        Assert.Equal(401, Status("GET", "/v2/account", null));
        Assert.Equal(401, Status("POST", "/v2/account/authenticate/device", Basic("another key"), new { id = "device-of-a-player" }));
        Assert.Equal(404, Status("POST", "/v2/account/authenticate/device?create=false", Basic(Key), new { id = "device-of-a-stranger" }));

        System.IO.File.Delete(File);
        _server = Start();
        Assert.Equal(401, Status("GET", "/v2/account", Bearer(login)));
    }

    [Fact]
    public void APasswordOpensOneAccountAndStandsNowhereInTheFile()
    {
        var login = LogIn("device-of-a-player");
        var mail = new { email = "player@usko.invalid", password = "secret-soup" };
        Ask("POST", "/v2/account/link/email", Bearer(login), mail);
        Assert.Equal(409, Status("POST", "/v2/account/link/email", Bearer(LogIn("device-of-another")), mail));
        Assert.Equal(401, Status("POST", "/v2/account/authenticate/email", Basic(Key), mail with { password = "secret-stew" }));
        var again = Ask("POST", "/v2/account/authenticate/email", Basic(Key), mail);
        Assert.Equal($"{Get(login, "/v2/account")["user"]!["id"]}", $"{Get(again, "/v2/account")["user"]!["id"]}");
        Assert.DoesNotContain("secret-soup", System.IO.File.ReadAllText(File));
    }

    [Fact]
    public void ATextIsReplacedOnlyByWhoKnowsIt()
    {
        var login = LogIn("device-of-a-player");
        var version = Write(login, "first", "*");
        Assert.Equal(400, WriteStatus(login, "second", "*"));
        Assert.Equal(400, WriteStatus(login, "second", "another"));
        Write(login, "second", version);
        Assert.Equal(400, WriteStatus(login, "third", version));
        // The answer was lost on the way.
        Write(login, "second", version);

        var own = $"{Get(login, "/v2/account")["user"]!["id"]}";
        Assert.Equal("second", $"{Read(login, own)!["value"]}");
        Assert.Null(Read(LogIn("device-of-another"), own));
    }

    [Theory]
    [InlineData(Cup, 30, 10, 8)]
    [InlineData(Arena, 50, 33, 8)]
    [InlineData(1, 10, 10, 8)]
    [InlineData(Cup, 30, 10, 2.5)]
    [InlineData(1, 10, 10, 2.5)]
    [InlineData(Cup, 30, 10, 2.5, 0)]
    public void WhoPlaysAsUsualEndsInTheUpperThird(int category, int size, int pointsForALevel, double levelsADay, int levelsBefore = 34)
    {
        var places = new List<double>();
        for (var round = 0; round < 20; round++)
        {
            var begin = _now;
            var login = LogIn($"device-of-player-{round}");
            // Or it is their first contest.
            if (levelsBefore > 0)
                Join(login, category, begin, levels: levelsBefore);
            begin = _now = begin.AddDays(4);
            login = LogIn($"device-of-player-{round}");
            var id = Join(login, category, begin, levels: levelsBefore + (int)(4 * levelsADay));
            // Those of two days, and some more at once.
            var levels = (int)Math.Round(2.375 * levelsADay);
            _now = begin.AddDays(2).AddMinutes(-1);
            Call(login, "update_tournament_score", new { id, score = levels * pointsForALevel });
            var board = Board(login, id);
            Assert.Equal(size, board.Count);
            places.Add(int.Parse($"{Own(login, id)["rank"]}") / (double)size);
            _now = begin.AddDays(3);
        }
        Assert.InRange(places.Average(), 0.1, 0.34);
    }

    [Fact]
    public void NeighboursNeverLosePointsAndStopAtTheEnd()
    {
        var begin = _now;
        var login = LogIn("device-of-a-player");
        var id = Join(login, Cup, begin);
        var before = Points(login, id);
        for (var hour = 0; hour < 60; hour += 5)
        {
            _now = begin.AddHours(hour);
            _server = Start();
            var now = Points(login, id);
            Assert.All(before, one => Assert.True(now[one.Key] >= one.Value));
            before = now;
        }
        Assert.True(before.Values.Max() > 150);
        _now = begin.AddHours(35);
        Assert.Equal(before, Points(login, id));
        _now = begin.AddDays(30);
        Join(login, Cup, _now);
        Assert.Equal(before, Points(login, id));
    }

    [Fact]
    public void TwoPlayersMeetInOneGroup()
    {
        var (one, other) = (LogIn("device-of-a-player"), LogIn("device-of-another"));
        Ask("PUT", "/v2/account", Bearer(other), new { display_name = "Hanna", avatar_url = "7" });
        var id = Join(one, Cup, _now);
        Assert.Equal(id, Join(other, Cup, _now.AddHours(-2)));
        Assert.Equal(id, Join(one, Cup, _now));
        Assert.NotEqual(id, Join(LogIn("device-of-a-third"), Cup, _now.AddHours(7)));
        // Nobody is that fast.
        Assert.Equal(400, Status("POST", "/v2/rpc/update_tournament_score", Bearer(other), $$"""{"id":"{{id}}","score":5000}"""));
        _now = _now.AddHours(1);
        Call(other, "update_tournament_score", new { id, score = 5000 });
        _now = _now.AddMinutes(1);
        Call(one, "update_tournament_score", new { id, score = 5000 });
        var board = Board(one, id);
        Assert.Equal(30, board.Count);
        Assert.Equal(("Hanna", "5000", "1"), ($"{board[0]!["username"]}", $"{board[0]!["score"]}", $"{board[0]!["rank"]}"));
        Assert.Equal("2", $"{Own(one, id)["rank"]}");
        Assert.Equal(404, Status("POST", "/v2/rpc/update_tournament_score", Bearer(one), """{"id":"unknown","score":1}"""));
    }

    [Fact]
    public void EverybodyOnABoardIsKnown()
    {
        var login = LogIn("device-of-a-player");
        var id = Join(login, WeeklyContest, _now, days: 7);
        _now = _now.AddDays(7);
        var ids = Board(login, id).Select(record => $"{record!["owner_id"]}").ToList();
        var users = Get(login, $"/v2/user?{string.Join('&', ids.Select(one => $"ids={one}"))}&")["users"]!.AsArray();
        Assert.Equal(ids, users.Select(user => $"{user!["id"]}"));
        Assert.All(users, user => JsonNode.Parse($"{user!["metadata"]}"));
        Assert.Contains(users, user => JsonNode.Parse($"{user!["metadata"]}")!["WeeklyContestData"]?["WeeklyContestStatus"]?.GetValue<int>() > 0);
    }

    [Fact]
    public void TheLeagueKeepsThePlayersBest()
    {
        var login = LogIn("device-of-a-player");
        foreach (var score in new[] { "7", "120", "5" })
            Ask("POST", "/v2/leaderboard/champions", Bearer(login), new { score, subscore = "0", @operator = "NO_OVERRIDE" });
        var me = $"{Get(login, "/v2/account")["user"]!["id"]}";
        var board = Get(login, $"/v2/leaderboard/champions?owner_ids={me}&limit=99&");
        Assert.Equal(99, board["records"]!.AsArray().Count);
        Assert.Equal("120", $"{board["owner_records"]![0]!["score"]}");
        Ask("DELETE", "/v2/leaderboard/champions", Bearer(login));
        Assert.Empty(Get(login, $"/v2/leaderboard/champions?owner_ids={me}&")["owner_records"]!.AsArray());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AClockThatWasAheadSpoilsNoLeague(bool isAheadFromTheStart)
    {
        var (begin, login) = (_now, LogIn("device-of-a-player"));
        _now = isAheadFromTheStart ? begin.AddYears(1) : begin;
        Ask("POST", "/v2/leaderboard/champions", Bearer(login), new { score = "7" });
        _now = begin.AddDays(2);
        var before = isAheadFromTheStart ? 0 : Best();
        _now = begin.AddYears(1);
        Assert.True(Best() > 20 * before);
        _now = begin.AddDays(2);
        Assert.InRange(Best(), before, 100);
        _now = begin.AddDays(4);
        Assert.InRange(Best(), before + 5, 200);

        int Best() => int.Parse($"{Get(login, "/v2/leaderboard/champions?limit=1&")["records"]![0]!["score"]}");
    }

    [Fact]
    public void OneLookWithAClockThatWasAheadSpoilsNoContest()
    {
        var (begin, login) = (_now, LogIn("device-of-a-player"));
        var id = Join(login, WeeklyContest, begin, days: 7);
        _now = begin.AddDays(1);
        var before = Points(login, id);
        _now = begin.AddYears(1);
        Assert.True(Points(login, id).Values.Sum() > before.Values.Sum());
        _now = begin.AddDays(1);
        Assert.Equal(before, Points(login, id));
    }

    [Fact]
    public void WhoJoinedWithAClockThatWasAheadKeepsTheirPoints()
    {
        var (begin, login) = (_now, LogIn("device-of-a-player"));
        _now = begin.AddDays(1);
        var id = Join(login, Cup, _now);
        _now = begin.AddMinutes(1);
        Call(login, "update_tournament_score", new { id, score = 5000 });
        _now = begin.AddDays(1).AddMinutes(1);
        Call(login, "update_tournament_score", new { id, score = 6000 });
        Assert.Equal("6000", $"{Own(login, id)["score"]}");
    }

    [Fact]
    public void AParcelComesOnceInTheLanguageOfThePlayer()
    {
        const int german = 3;
        var login = LogIn("device-of-a-player");
        Assert.Empty(Gifts(login, german));
        _now = _now.AddDays(2);
        var gift = Assert.Single(Gifts(login, german))!;
        Assert.Contains("Die Bäcker", $"{gift["message"]}");
        Call(login, "accept_gift", new { id = $"{gift["id"]}" });
        _server = Start();
        Assert.Empty(Gifts(login, german));
        _now = new DateTimeOffset(2027, 1, 2, 12, 0, 0, TimeSpan.Zero);
        Assert.Contains(Gifts(login, german), one => $"{one!["message"]}".Contains("neues Jahr"));
    }

    [Fact]
    public void ADamagedFileCostsItsContentAndNothingElse()
    {
        LogIn("device-of-a-player");
        System.IO.File.WriteAllText(File, "{ half");
        _server = Start();
        Assert.True((bool)LogIn("device-of-a-player")["created"]!);
    }

    [Fact]
    public void DamagedFilesAreAllKept()
    {
        foreach (var text in new[] { "{ half", "[]" })
        {
            System.IO.File.WriteAllText(File, text);
            _server = Start();
            LogIn("device-of-a-player");
        }
        Assert.Equal(["[]", "{ half"], _folder.GetFiles("*damaged*").Select(file => System.IO.File.ReadAllText(file.FullName)).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void WhoPlaysOnAfterAnOlderFileCameBackKeepsTheirPlace()
    {
        var (one, other) = (LogIn("device-of-a-player"), LogIn("device-of-another"));
        var id = Join(one, Cup, _now);
        var backup = System.IO.File.ReadAllText(File);
        Assert.Equal(id, Join(other, Cup, _now));
        Assert.Equal(id, Join(LogIn("device-of-a-third"), Cup, _now));
        _now = _now.AddHours(1);

        System.IO.File.WriteAllText(File, backup);
        _server = Start();

        Call(other, "update_tournament_score", new { id, score = 5000 });
        Assert.Equal("1", $"{Own(other, id)["rank"]}");
        // Who has nothing to send only looks, and is no stranger either.
        Assert.Equal("0", $"{Own(LogIn("device-of-a-third"), id)["score"]}");
        Assert.Equal(30, Board(one, id).Count);
    }

    [Fact]
    public void WhatCannotBeWrittenNeverHappened()
    {
        var login = LogIn("device-of-a-player");
        Write(login, "the game", "*");
        var own = $"{Get(login, "/v2/account")["user"]!["id"]}";
        var obstacle = Directory.CreateDirectory($"{File}.unfinished");
        Assert.Equal(503, WriteStatus(login, "another game", ""));
        Assert.Equal(503, Status("POST", "/v2/account/authenticate/device", Basic(Key), new { id = "device-of-another" }));
        Assert.Equal("the game", $"{Read(login, own)!["value"]}");
        obstacle.Delete();
        Assert.True((bool)LogIn("device-of-another")["created"]!);
        Write(login, "another game", "");
    }

    [Fact]
    public void AFullServerServesWhomItKnows()
    {
        var login = LogIn("device-of-a-player");
        Write(login, "the game", "*");
        _server = Start(megabytes: .0001);
        Assert.Equal(429, Status("POST", "/v2/account/authenticate/device", Basic(Key), new { id = "device-of-a-stranger" }));
        Assert.Equal(429, WriteStatus(login, "the longer game", ""));
        // Whoever runs the server hears of it.
        Assert.Contains("--megabytes", Send("PUT", "/v2/storage", Bearer(login), Texts("the longer game", "")).Trouble);
        Write(login, "the-game", "");
        Assert.False((bool)LogIn("device-of-a-player")["created"]!);
    }

    [Fact]
    public void NothingIsLeftOfADeletedAccount()
    {
        var (one, other) = (LogIn("device-of-a-player"), LogIn("device-of-another"));
        var id = Join(one, Cup, _now);
        Join(other, Cup, _now);
        Write(other, "the game", "*");
        Ask("POST", "/v2/leaderboard/champions", Bearer(other), new { score = "7" });
        var gone = $"{Get(other, "/v2/account")["user"]!["id"]}";

        Assert.True(_server.Delete(gone));
        Assert.False(_server.Delete(gone));

        Assert.DoesNotContain(gone, System.IO.File.ReadAllText(File));
        Assert.Equal(30, Board(one, id).Count);
        Assert.Equal(401, Status("GET", "/v2/account", Bearer(other)));
    }

    [Fact]
    public void WhoWasDeletedStaysAway()
    {
        var login = LogIn("device-of-a-player");
        var backup = System.IO.File.ReadAllText(File);
        var mail = new { email = "player@usko.invalid", password = "secret-soup" };
        Ask("POST", "/v2/account/link/email", Bearer(login), mail);
        Assert.True(_server.Delete($"{Get(login, "/v2/account")["user"]!["id"]}"));

        _server = Start();
        Assert.Equal(410, Status("POST", "/v2/account/authenticate/device", Basic(Key), new { id = "device-of-a-player" }));
        Assert.Equal(410, Status("POST", "/v2/account/authenticate/email", Basic(Key), mail with { email = "Player@usko.invalid" }));
        Assert.True((bool)LogIn("device-of-another")["created"]!);

        System.IO.File.WriteAllText(File, backup);
        _server = Start();
        Assert.False((bool)LogIn("device-of-a-player")["created"]!);
    }

    [Fact]
    public void WhoeverRunsTheServerSeesWhoWantsToGo()
    {
        var login = LogIn("device-of-a-player");
        LogIn("device-of-another");
        Write(login, """
            {"deleteAccountSave": {"deleteAccountRecords": [
                {"date": "2026-05-01T08:00:00Z", "isCanceled": true, "ticketId": "1"}, {"date": "2026-06-01T08:00:00.123456789Z", "ticketId": "2"}]}}
            """, "*");
        Assert.Equal([new DateOnly(2026, 6, 1), null], GameServer.ReadPlayers(_folder.FullName)!.Select(player => player.AskedToBeDeleted is { } date ? DateOnly.FromDateTime(date.UtcDateTime) : (DateOnly?)null));
        foreach (var game in new[] { "no JSON", """{"deleteAccountSave": {"deleteAccountRecords": [null]}}""", """{"deleteAccountSave": {"deleteAccountRecords": [{"date": "soon"}]}}""" })
        {
            Write(login, game, "");
            Assert.All(GameServer.ReadPlayers(_folder.FullName)!, player => Assert.Null(player.AskedToBeDeleted));
        }

        System.IO.File.WriteAllText(File, "{ half");
        Assert.Null(GameServer.ReadPlayers(_folder.FullName));
        Assert.Equal("{ half", System.IO.File.ReadAllText(File));
    }

    [Fact]
    public void NobodyCanHarmOthersByWhatTheySend()
    {
        var victim = LogIn("device-of-a-player");
        var contest = Join(victim, Cup, _now);
        Write(victim, "the game", "*");
        var hostile = LogIn("device-of-a-stranger");
        Join(hostile, Cup, _now);
        var start = _now.ToUnixTimeSeconds();
        var name = new string('x', 400_000);
        (string Method, string Address, object? Body)[] requests =
        [
            ("PUT", "/v2/storage", """{"objects":[{"value":"x"}]}"""),
            ("PUT", "/v2/storage", """{"objects":[null]}"""),
            ("PUT", "/v2/storage", """{"objects":[{"collection":"a","key":"b","value":null}]}"""),
            ("PUT", "/v2/storage", """{"objects":[{"collection":"a","key":"b","value":"\ud800"}]}"""),
            ("PUT", "/v2/storage", $$"""{"objects":[{"collection":"{{name}}","key":"b","value":"x"}]}"""),
            ("POST", "/v2/storage", """{"object_ids":[null]}"""),
            ("PUT", "/v2/account", $$"""{"display_name":"{{name}}"}"""),
            ("PUT", "/v2/account", $$"""{"avatar_url":"{{name}}"}"""),
            ("POST", "/v2/account/link/device", """{"id":null}"""),
            ("POST", "/v2/leaderboard/champions", """{"score":"9000000000"}"""),
            ("POST", "/v2/leaderboard/champions", "null"),
            ("POST", "/v2/rpc/profile_update", Quote($$"""{"a":"{{name}}"}""")),
            ("POST", "/v2/rpc/profile_update", Quote("7")),
            ("POST", "/v2/rpc/profile_update", Quote("""{"a":"\ud800"}""")),
            ("POST", "/v2/rpc/update_tournament_score", Quote($$"""{"id":"{{contest}}","score":3000000000}""")),
            ("POST", "/v2/rpc/update_tournament_score", Quote($$"""{"id":"{{contest}}","score":-5}""")),
            ("POST", "/v2/rpc/join_tournament", Quote($$"""{"start_time":{{start}},"duration":250000000000,"category":3}""")),
            ("POST", "/v2/rpc/join_tournament", Quote($$"""{"start_time":{{start}},"duration":9223372036854775807,"category":3}""")),
            ("POST", "/v2/rpc/join_tournament", Quote("""{"start_time":-9223372036854775808,"duration":100,"category":3}""")),
            ("POST", "/v2/rpc/join_tournament", Quote($$"""{"start_time":{{start}},"duration":31536000000,"category":2}""")),
        ];

        Assert.All(requests, one => Assert.Equal(400, _server.Answer(one.Method, AddressOf(one.Address), Bearer(hostile), $"{one.Body}").Status));

        for (var number = 0; number < 3; number++)
            Status("PUT", "/v2/storage", Bearer(hostile), new { objects = new[] { new { collection = "a", key = $"{number}", value = new string('x', 900_000) } } });
        Assert.InRange(new FileInfo(File).Length, 1, 3_000_000);

        _server = Start();
        Assert.False((bool)LogIn("device-of-a-player")["created"]!);
        Assert.Equal("the game", $"{Read(victim, $"{Get(victim, "/v2/account")["user"]!["id"]}")!["value"]}");
        Assert.Equal(30, Board(victim, contest).Count);
    }

    [Fact]
    public void WhoTriesPasswordsHasToWait()
    {
        var mail = new { email = "player@usko.invalid", password = "secret-soup" };
        Ask("POST", "/v2/account/link/email", Bearer(LogIn("device-of-a-player")), mail);
        for (var number = 0; number < 5; number++)
            Assert.Equal(401, Status("POST", "/v2/account/authenticate/email", Basic(Key), mail with { password = "secret-stew" }));
        Assert.Equal(429, Status("POST", "/v2/account/authenticate/email", Basic(Key), mail));
        _now = _now.AddMinutes(2);
        Assert.Equal(200, Status("POST", "/v2/account/authenticate/email", Basic(Key), mail));
    }

    [Fact]
    public void ALoginEndsWithTheWayItCameBy()
    {
        var login = LogIn("device-of-a-player");
        var mail = new { email = "player@usko.invalid", password = "secret-soup" };
        Ask("POST", "/v2/account/link/email", Bearer(login), mail);
        var byMail = Ask("POST", "/v2/account/authenticate/email", Basic(Key), mail);
        Ask("POST", "/v2/account/link/email", Bearer(login), mail with { password = "secret-stew" });
        Ask("POST", "/v2/account/unlink/device", Bearer(byMail), new { id = "device-of-a-player" });

        Assert.Equal(401, Status("GET", "/v2/account", Bearer(login)));
        Assert.Equal(401, Status("POST", "/v2/account/session/refresh", Basic(Key), new { token = $"{login["refresh_token"]}" }));
        Assert.Equal(200, Status("GET", "/v2/account", Bearer(byMail)));
    }

    [Fact]
    public void WhatOpensAnAccountStandsNowhereInTheFile()
    {
        System.IO.File.Delete(File);
        _server = Start();
        LogIn("device-of-a-player");
        _server = Start(new Reversed());
        var login = LogIn("device-of-a-player");
        Assert.False((bool)login["created"]!);
        Ask("POST", "/v2/account/link/custom", Bearer(login), new { id = "SOUPSOUPSOUP" });
        var text = System.IO.File.ReadAllText(File);
        Assert.DoesNotContain("device-of-a-player", text);
        Assert.DoesNotContain("SOUPSOUPSOUP", text);
        _server = Start(new Reversed());
        Assert.Equal("SOUPSOUPSOUP", $"{Get(login, "/v2/account")["custom_id"]}");
    }

    private static string Quote(string payload) => JsonSerializer.Serialize(payload);

    private static Uri AddressOf(string address) => new($"http://embedded:7350{address}");

    private static string Basic(string key) => $"Basic {Convert.ToBase64String(Encoding.UTF8.GetBytes($"{key}:"))}";

    private static string Bearer(JsonNode login) => $"Bearer {login["token"]}";

    private GameServer Start(IServerCipher? cipher = null, double megabytes = GameServer.UsualMegabytes) => new(
        _folder.FullName, Key, Content<Neighbourhood>("neighbours.json"), Content<IReadOnlyList<GiftPlan>>("gifts.json"), () => _now, cipher, megabytes);

    private static T Content<T>(string name) => ServerJson.ReadContent<T>(System.IO.File.ReadAllText(Path.Combine(AppContext.BaseDirectory, name)));

    private JsonNode LogIn(string device) => Ask("POST", "/v2/account/authenticate/device?create=true&", Basic(Key), new { id = device });

    private JsonNode Get(JsonNode login, string address) => Ask("GET", address, Bearer(login));

    private JsonNode Call(JsonNode login, string procedure, object payload) =>
        JsonNode.Parse($"{Ask("POST", $"/v2/rpc/{procedure}", Bearer(login), JsonSerializer.Serialize(payload))["payload"]}")!;

    private string Join(JsonNode login, int category, DateTimeOffset start, int days = 2, int levels = 34) =>
        $"{Call(login, "join_tournament", new { start_time = start.ToUnixTimeSeconds(), duration = days * 24 * 3600, category, levels })["id"]}";

    private JsonNode Tournament(JsonNode login, string id) =>
        Get(login, $"/v2/tournament/{id}?owner_ids={Get(login, "/v2/account")["user"]!["id"]}&limit=50&");

    private JsonArray Board(JsonNode login, string id) => Tournament(login, id)["records"]!.AsArray();

    private JsonNode Own(JsonNode login, string id) => Assert.Single(Tournament(login, id)["owner_records"]!.AsArray())!;

    private Dictionary<string, int> Points(JsonNode login, string id) =>
        Board(login, id).ToDictionary(record => $"{record!["owner_id"]}", record => int.Parse($"{record!["score"]}"));

    private JsonArray Gifts(JsonNode login, int language) =>
        Call(login, "get_gifts", new { language, version = "1.0", platform = 2 })["gifts"]!.AsArray();

    private string Write(JsonNode login, string value, string version) =>
        $"{Ask("PUT", "/v2/storage", Bearer(login), Texts(value, version))["acks"]![0]!["version"]}";

    private int WriteStatus(JsonNode login, string value, string version) => Status("PUT", "/v2/storage", Bearer(login), Texts(value, version));

    private static object Texts(string value, string version) =>
        new { objects = new[] { new { collection = "saves", key = "savegame", value, version, permission_read = 1, permission_write = 1 } } };

    private JsonNode? Read(JsonNode login, string owner) =>
        Ask("POST", "/v2/storage", Bearer(login), new { object_ids = new[] { new { collection = "saves", key = "savegame", user_id = owner } } })["objects"]!
            .AsArray().FirstOrDefault();

    private int Status(string method, string address, string? authorization, object? body = null) => Send(method, address, authorization, body).Status;

    private JsonNode Ask(string method, string address, string? authorization, object? body = null)
    {
        var answer = Send(method, address, authorization, body);
        Assert.True(answer.Status == 200, answer.Json);
        return JsonNode.Parse(answer.Json)!;
    }

    private ServerAnswer Send(string method, string address, string? authorization, object? body) =>
        _server.Answer(method, AddressOf(address), authorization, body is null ? null : JsonSerializer.Serialize(body));

    private sealed class Reversed : IServerCipher
    {
        public string Encrypt(string text) => string.Concat(text.Reverse());

        public string Decrypt(string text) => Encrypt(text);
    }
}
