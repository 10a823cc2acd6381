namespace Server;

/// <summary>Groups of a contest, and the league. The players of a group have their places first, neighbours fill the rest.</summary>
internal sealed class Contests(ServerData data, Accounts accounts, Neighbours neighbours, Func<Guid> newId)
{
    private const int UsualPace = 8;
    private const int LowestPace = 2;
    private const int HighestPace = 24;
    private const int KeptPaceMarks = 12;
    private const int MostAtOnce = 500;

    // Nobody wins a level faster, rows of wins give up to five times as much, and a notice doubles it.
    private const int SecondsForALevel = 20;
    private const int MostTimes = 10;
    private const long MostLeaguePoints = 1_000_000;

    // A contest begins for each player when they see it, and friends should meet in it all the same: within three hours for a race of a day.
    private const int PartOfStart = 8;

    private static readonly TimeSpan Longest = TimeSpan.FromDays(100);

    // Clocks are put right, and people travel. More than that was a mistake.
    private static readonly TimeSpan ClockSlack = TimeSpan.FromDays(1);

    // A contest's prize may still be asked for weeks after its end.
    private static readonly TimeSpan KeptAfterTheEnd = TimeSpan.FromDays(60);

    public string Join(Account player, JoinRequest request, DateTimeOffset now)
    {
        var kind = neighbours.FindKind(request.Category) ?? throw Refusal.Invalid($"There is no contest of category {request.Category}.");
        if (request.Duration <= 0 || request.Duration > Longest.TotalSeconds || Math.Abs(request.StartTime - (double)now.ToUnixTimeSeconds()) > Longest.TotalSeconds)
            throw Refusal.Invalid("A contest begins and ends within some months.");
        data.Contests.RemoveAll(old => old.End + KeptAfterTheEnd < now);
        var groups = data.Contests.Where(one =>
            one.Category == kind.Category && one.Duration == request.Duration && Math.Abs(one.Start - request.StartTime) <= one.Duration / PartOfStart).ToList();
        if (groups.Find(one => ScoreOf(one.Scores, player) is not null) is { } joined)
            return joined.Id;
        if (data.Contests.Count(one => ScoreOf(one.Scores, player) is not null) >= MostAtOnce)
            throw Refusal.TooMuch("The player is in too many contests.");
        var isOfLastWeek = kind.Rule == ContestRule.Tokens;
        player.PaceMarks.Add(new PaceMark(now, request.Levels, isOfLastWeek));
        if (player.PaceMarks.Count > KeptPaceMarks)
            player.PaceMarks.RemoveAt(0);
        var group = groups.Find(one => one.Scores.Count < kind.Size);
        if (group is null)
        {
            group = new Contest
            {
                Id = newId().ToString(), Category = kind.Category, Start = request.StartTime, Duration = request.Duration, Joined = now, Pace = PaceOf(player),
            };
            data.Contests.Add(group);
        }
        group.Scores.Add(new Score(player.Id, 0, now) { Joined = now, Start = request.StartTime });
        return group.Id;
    }

    /// <summary>Takes the player's total, also after the end: who joined late plays a little longer.</summary>
    public void SetScore(Account player, ScoreRequest request, DateTimeOffset now)
    {
        var contest = Find(request.Id);
        var old = FindOrEnter(contest, player, now);
        // The level that let the player in counts, too.
        var seconds = Math.Min(Math.Max((now - (old.Joined ?? contest.Joined)).TotalSeconds, SecondsForALevel), contest.Duration);
        if (request.Score < 0 || request.Score > seconds / SecondsForALevel * neighbours.FindKind(contest.Category)!.HardLevel * MostTimes)
            throw Refusal.Invalid("Nobody wins so many points in this time.");
        if (old.Points != request.Score)
            contest.Scores[contest.Scores.IndexOf(old)] = old with { Points = request.Score, Since = now };
    }

    public BoardAnswer List(Account asker, string id, IReadOnlyCollection<string> owners, int limit, DateTimeOffset now)
    {
        var contest = Find(id);
        // Who finds their own record missing takes themselves for banned.
        if (owners.Contains(asker.Id))
            FindOrEnter(contest, asker, now);
        contest.Seen = Follow(contest.Seen, now);
        return Show(id, contest.Scores, neighbours.Play(contest, contest.Seen), owners, limit, score =>
            neighbours.FindKind(contest.Category)!.Rule == ContestRule.Tokens ? neighbours.MetadataOf(StartFor(contest, asker), score.Points) : "{}");
    }

    /// <summary>The league keeps each player's best.</summary>
    public RecordAnswer SetLeagueScore(Account player, string id, LeagueScore request, DateTimeOffset now)
    {
        var league = FindLeague(id);
        if (request.Score is < 0 or > MostLeaguePoints)
            throw Refusal.Invalid("Nobody wins so many points.");
        if (league.Begun is null)
            (league.Begun, league.Pace) = (now, PaceOf(player));
        var old = ScoreOf(league.Scores, player);
        if (old is null || old.Points < request.Score)
        {
            league.Scores.Remove(old!);
            league.Scores.Add(new Score(player.Id, request.Score, now));
        }
        return ListLeague(id, [player.Id], 1, now).OwnerRecords[0];
    }

    public void LeaveLeague(Account player, string id)
    {
        var league = FindLeague(id);
        league.Scores.RemoveAll(score => score.OwnerId == player.Id);
        if (league.Scores.Count == 0)
            league.Begun = null;
    }

    public BoardAnswer ListLeague(string id, IReadOnlyCollection<string> owners, int limit, DateTimeOffset now)
    {
        var league = FindLeague(id);
        if (league.Seen - now > ClockSlack && league.Begun > now)
            league.Begun = now;
        league.Seen = Follow(league.Seen, now);
        return Show(id, league.Scores, neighbours.PlayLeague(league, league.Seen), owners, limit, _ => "{}");
    }

    /// <summary>The asker sees neighbours with the rank that they have in the asker's own contest of the week.</summary>
    public IReadOnlyDictionary<string, string> MetadataFor(Account asker)
    {
        var contest = data.Contests.FindLast(one => neighbours.FindKind(one.Category)?.Rule == ContestRule.Tokens && ScoreOf(one.Scores, asker) is not null);
        return contest is null ? new Dictionary<string, string>()
            : neighbours.Play(contest, contest.Seen).ToDictionary(score => score.OwnerId, score => neighbours.MetadataOf(StartFor(contest, asker), score.Points));
    }

    private static Score? ScoreOf(List<Score> scores, Account player) => scores.Find(score => score.OwnerId == player.Id);

    private static long StartFor(Contest contest, Account player) => ScoreOf(contest.Scores, player)?.Start ?? contest.Start;

    /// <summary>One look with a clock that was a year ahead must not leave the neighbours there.</summary>
    private static DateTimeOffset Follow(DateTimeOffset seen, DateTimeOffset now) => seen - now > ClockSlack ? now : Later(seen, now);

    private static DateTimeOffset Later(DateTimeOffset one, DateTimeOffset other) => one > other ? one : other;

    private static double PaceOf(Account player)
    {
        var marks = player.PaceMarks;
        if (marks.FindLast(mark => mark is { IsOfLastWeek: true, Levels: > 0 }) is { } week)
            return Math.Clamp(week.Levels / 7.0, LowestPace, HighestPace);
        var last = marks.FindLast(mark => !mark.IsOfLastWeek);
        var earlier = marks.Find(mark => !mark.IsOfLastWeek && last!.Time - mark.Time >= TimeSpan.FromDays(1));
        if (earlier is not null)
            return Math.Clamp((last!.Levels - earlier.Levels) / (last.Time - earlier.Time).TotalDays, LowestPace, HighestPace);
        // In their first contest only their first days tell, in which people play more than later.
        return last is null ? UsualPace : Math.Clamp(last.Levels / Math.Max(1, (last.Time - player.Created).TotalDays), LowestPace, UsualPace);
    }

    private Contest Find(string? id) => data.Contests.Find(contest => contest.Id == id) ?? throw Refusal.NotFound("Tournament not found.");

    /// <summary>
    /// Only its players know a group's id. One who is missing in it was there before the server went back to an older file, and has their points from then.
    /// </summary>
    private Score FindOrEnter(Contest contest, Account player, DateTimeOffset now)
    {
        if (ScoreOf(contest.Scores, player) is { } known)
        {
            if ((known.Joined ?? contest.Joined) <= now)
                return known;
            // The clock was ahead then, and nobody can tell for how long they have been playing.
            var mended = known with { Joined = now.AddSeconds(-contest.Duration) };
            contest.Scores[contest.Scores.IndexOf(known)] = mended;
            return mended;
        }
        if (contest.Scores.Count >= neighbours.FindKind(contest.Category)!.Size)
            throw Refusal.NotFound("Others play in this group.");
        var score = new Score(player.Id, 0, now) { Joined = Later(contest.Joined, player.Created) };
        contest.Scores.Add(score);
        return score;
    }

    private League FindLeague(string id) => id == League.Id ? data.League : throw Refusal.NotFound("Leaderboard not found.");

    private BoardAnswer Show(
        string id, List<Score> players, IEnumerable<Score> others, IReadOnlyCollection<string> owners, int limit, Func<Score, string> metadataOfNeighbour)
    {
        var records = players.Concat(others).OrderByDescending(score => score.Points).ThenBy(score => score.Since).Select((score, place) =>
        {
            var account = accounts.Find(score.OwnerId);
            return new RecordAnswer(
                id, score.OwnerId, account?.ShownName ?? neighbours.Find(score.OwnerId)!.Name, $"{score.Points}", "0", 1,
                account?.Metadata ?? metadataOfNeighbour(score), score.Since.ToUniversalTime(), score.Since.ToUniversalTime(), $"{place + 1}");
        }).ToList();
        return new BoardAnswer([.. records.Take(limit)], [.. records.Where(record => owners.Contains(record.OwnerId))], $"{records.Count}");
    }
}

internal sealed record JoinRequest(long StartTime = 0, long Duration = 0, int Category = 0, int Levels = 0);

internal sealed record ScoreRequest(string? Id = null, long Score = 0);

internal sealed record LeagueScore(long Score = 0);

internal sealed record RecordAnswer(
    string LeaderboardId, string OwnerId, string Username, string Score, string Subscore, int NumScore, string Metadata,
    DateTimeOffset CreateTime, DateTimeOffset UpdateTime, string Rank);

internal sealed record BoardAnswer(IReadOnlyList<RecordAnswer> Records, IReadOnlyList<RecordAnswer> OwnerRecords, string RankCount);
