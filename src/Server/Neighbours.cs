using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>
/// People who play beside those at a computer. Nothing runs for them in the background: how far somebody is follows from the contest,
/// the person and the time, and never from the points of the player, who ends in the upper third when playing as usual.
/// </summary>
internal sealed class Neighbours(Neighbourhood neighbourhood)
{
    private const int LeagueSize = 119;
    private const int IslandersInAGroup = 2;
    private const int LongestRow = 4;

    // Whoever joins is just playing. That comes on top of the days that follow.
    private const double DaysOfFirstRound = .375;
    private const int MostLevelsOfFirstRound = 3;

    // From the best to the last: how many times the player's own levels somebody wins.
    private static readonly (double Place, double Times)[] Strengths = [(0, 1.8), (.1, 1.3), (.2, .95), (.5, .6), (.8, .3), (1, .05)];

    private readonly Dictionary<string, Neighbour> _people = neighbourhood.People.ToDictionary(person => person.Id);

    public ContestKind? FindKind(int category) => neighbourhood.Contests.FirstOrDefault(kind => kind.Category == category);

    public Neighbour? Find(string id) => _people.GetValueOrDefault(id);

    /// <summary>The points of everybody who fills up the group behind its players.</summary>
    public IEnumerable<Score> Play(Contest contest, DateTimeOffset until)
    {
        var kind = FindKind(contest.Category)!;
        var size = kind.Size - 1;
        var lot = LotOf(contest.Id, "group");
        var people = Mix(neighbourhood.People.Where(person => person.IsIslander), lot).Take(IslandersInAGroup)
            .Concat(Mix(neighbourhood.People.Where(person => !person.IsIslander), lot)).Take(size);
        var places = Mix(Enumerable.Range(0, size), lot);
        var days = WakingTime.DaysBetween(contest.Joined, contest.End);
        var usualLevels = Math.Min(contest.Pace * DaysOfFirstRound, MostLevelsOfFirstRound) + contest.Pace * days;
        return Mix(people, lot).Take(kind.Size - contest.Scores.Count)
            .Select((person, i) => Play(person, kind, contest, days, usualLevels, (double)places[i] / size, 1.0 / size, until));
    }

    public IEnumerable<Score> PlayLeague(League league, DateTimeOffset until)
    {
        if (league.Begun is not { } begun)
            return [];
        var usualPoints = 25 + 1.2 * league.Pace * WakingTime.DaysBetween(begun, until);
        return Mix(neighbourhood.People, LotOf(League.Id, "group")).Take(LeagueSize)
            .Select((person, place) => new Score(person.Id, (long)(StrengthAt((place + .5) / LeagueSize) * usualPoints), begun));
    }

    /// <summary>What others see of somebody's contest of the week: its start, and the rank reached in it.</summary>
    /// <param name="start">In seconds, as the one who looks knows it.</param>
    public string MetadataOf(long start, long tokens)
    {
        var rank = neighbourhood.Ranks.Count(needed => tokens >= needed);
        return $$$"""{"WeeklyContestData":{"StartDateTicks":{{{DateTimeOffset.FromUnixTimeSeconds(start).UtcTicks}}},"WeeklyContestStatus":{{{rank}}}}}""";
    }

    // They play in rounds of about four levels, a level each two to five minutes. What would come after the end doesn't happen.
    private static Score Play(
        Neighbour person, ContestKind kind, Contest contest, double days, double usualLevels, double place, double placeWidth, DateTimeOffset until)
    {
        var lot = LotOf(contest.Id, person.Id);
        var levels = (int)Math.Round(usualLevels * StrengthAt(place + placeWidth * lot.NextDouble()) * (.9 + .2 * lot.NextDouble()));
        var rounds = Math.Max(1, (int)Math.Round(levels / 4.0));
        var firstRound = lot.NextDouble() < .6 ? 0 : lot.NextDouble();
        var time = contest.Joined;
        var since = contest.Joined;
        long points = 0;
        var row = 0;
        var round = -1;
        for (var level = 0; level < levels; level++)
        {
            if (level * rounds / levels != round)
            {
                round = level * rounds / levels;
                var begin = WakingTime.After(contest.Joined, days * (round + firstRound) / rounds);
                time = begin > time ? begin : time;
            }
            time = time.AddMinutes(2 + 3 * lot.NextDouble());
            var isHard = lot.NextDouble() < .09;
            var wasLostBefore = lot.NextDouble() < .17;
            if (time > until || time > contest.End)
                break;
            var gained = isHard ? kind.HardLevel : kind.Level;
            if (kind.Rule == ContestRule.RowsOfWins)
            {
                row = wasLostBefore ? 0 : row;
                gained *= row + 1;
                row = Math.Min(row + 1, LongestRow);
            }
            if (kind.Rule == ContestRule.Tokens && level % 3 != 2)
                continue;
            points += gained;
            since = time;
        }
        return new Score(person.Id, points, since);
    }

    private static double StrengthAt(double place)
    {
        var next = Array.FindIndex(Strengths, strength => strength.Place > place);
        if (next < 0)
            return Strengths[^1].Times;
        var (from, to) = (Strengths[next - 1], Strengths[next]);
        return from.Times + (to.Times - from.Times) * (place - from.Place) / (to.Place - from.Place);
    }

    private static T[] Mix<T>(IEnumerable<T> all, Random lot)
    {
        var mixed = all.ToArray();
        lot.Shuffle(mixed);
        return mixed;
    }

    // The same after each restart: a seeded generator never changes its row.
    private static Random LotOf(string contest, string person) =>
        new(BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes($"{contest} {person}"))));
}
