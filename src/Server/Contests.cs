namespace Server;

/// <summary>Groups of a contest, and the league. The players of a group have their places first, neighbours fill the rest.</summary>
internal sealed class Contests(ServerData data, Accounts accounts, Neighbours neighbours)
{
    private const int UsualPace = 8;
    private const int LowestPace = 4;
    private const int HighestPace = 24;
    private const int KeptPaceMarks = 12;

    // A contest's prize may still be asked for weeks after its end.
    private static readonly TimeSpan KeptAfterTheEnd = TimeSpan.FromDays(60);

    public string Join(Account player, JoinRequest request, DateTimeOffset now)
    {
        var kind = neighbours.FindKind(request.Category) ?? throw Refusal.Invalid($"There is no contest of category {request.Category}.");
        if (request.Duration <= 0)
            throw Refusal.Invalid("A contest takes some time.");
        data.Contests.RemoveAll(old => old.End + KeptAfterTheEnd < now);
        var groups = data.Contests.Where(one => one.Category == kind.Category && one.Start == request.StartTime && one.Duration == request.Duration).ToList();
        if (groups.Find(one => ScoreOf(one.Scores, player) is not null) is { } joined)
            return joined.Id;
        var isOfLastWeek = kind.Rule == ContestRule.Tokens;
        player.PaceMarks.Add(new PaceMark(now, request.Levels, isOfLastWeek));
        if (player.PaceMarks.Count > KeptPaceMarks)
            player.PaceMarks.RemoveAt(0);
        var group = groups.Find(one => one.Scores.Count < kind.Size);
        if (group is null)
        {
            group = new Contest
            {
                Id = Guid.NewGuid().ToString(), Category = kind.Category, Start = request.StartTime, Duration = request.Duration, Joined = now, Pace = PaceOf(player),
            };
            data.Contests.Add(group);
        }
        group.Scores.Add(new Score(player.Id, 0, now));
        return group.Id;
    }

    /// <summary>Takes the player's total, also after the end: who joined late plays a little longer.</summary>
    public void SetScore(Account player, ScoreRequest request, DateTimeOffset now)
    {
        var scores = Find(request.Id).Scores;
        var old = ScoreOf(scores, player) ?? throw Refusal.NotFound("The player has not joined.");
        if (old.Points != request.Score)
            scores[scores.IndexOf(old)] = new Score(player.Id, request.Score, now);
    }

    public BoardAnswer List(string id, IReadOnlyCollection<string> owners, int limit, DateTimeOffset now)
    {
        var contest = Find(id);
        contest.Seen = Later(contest.Seen, now);
        return Show(id, contest.Scores, neighbours.Play(contest, contest.Seen), owners, limit, score =>
            neighbours.FindKind(contest.Category)!.Rule == ContestRule.Tokens ? neighbours.MetadataOf(contest, score.Points) : "{}");
    }

    /// <summary>The league keeps each player's best.</summary>
    public RecordAnswer SetLeagueScore(Account player, string id, LeagueScore request, DateTimeOffset now)
    {
        var league = FindLeague(id);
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
        league.Seen = Later(league.Seen, now);
        return Show(id, league.Scores, neighbours.PlayLeague(league, league.Seen), owners, limit, _ => "{}");
    }

    /// <summary>The asker sees neighbours with the rank that they have in the asker's own contest of the week.</summary>
    public string MetadataOf(Neighbour neighbour, Account asker)
    {
        var contest = data.Contests.FindLast(one => neighbours.FindKind(one.Category)?.Rule == ContestRule.Tokens && ScoreOf(one.Scores, asker) is not null);
        var score = contest is null ? null : neighbours.Play(contest, contest.Seen).FirstOrDefault(one => one.OwnerId == neighbour.Id);
        return score is null ? "{}" : neighbours.MetadataOf(contest!, score.Points);
    }

    private static Score? ScoreOf(List<Score> scores, Account player) => scores.Find(score => score.OwnerId == player.Id);

    private static DateTimeOffset Later(DateTimeOffset one, DateTimeOffset other) => one > other ? one : other;

    private static double PaceOf(Account player)
    {
        var marks = player.PaceMarks;
        if (marks.FindLast(mark => mark is { IsOfLastWeek: true, Levels: > 0 }) is { } week)
            return Math.Clamp(week.Levels / 7.0, LowestPace, HighestPace);
        var last = marks.FindLast(mark => !mark.IsOfLastWeek);
        var earlier = marks.Find(mark => !mark.IsOfLastWeek && last!.Time - mark.Time >= TimeSpan.FromDays(1));
        return earlier is null ? UsualPace : Math.Clamp((last!.Levels - earlier.Levels) / (last.Time - earlier.Time).TotalDays, LowestPace, HighestPace);
    }

    private Contest Find(string? id) => data.Contests.Find(contest => contest.Id == id) ?? throw Refusal.NotFound("Tournament not found.");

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
        return new BoardAnswer([.. records.Take(limit)], [.. records.Where(record => owners.Contains(record.OwnerId))]);
    }
}

internal sealed record JoinRequest(long StartTime, long Duration, int Category, int Levels);

internal sealed record ScoreRequest(string? Id, long Score);

internal sealed record LeagueScore(long Score);

internal sealed record RecordAnswer(
    string LeaderboardId, string OwnerId, string Username, string Score, string Subscore, int NumScore, string Metadata,
    DateTimeOffset CreateTime, DateTimeOffset UpdateTime, string Rank);

internal sealed record BoardAnswer(IReadOnlyList<RecordAnswer> Records, IReadOnlyList<RecordAnswer> OwnerRecords);
