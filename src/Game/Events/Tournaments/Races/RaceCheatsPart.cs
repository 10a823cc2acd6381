using System.Globalization;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>Gives testers points without playing for them.</summary>
public abstract class RaceCheatsPart<TRace>(ILiveOpsActionLauncher launcher, string name) : BaseCheatsPart where TRace : RaceAction
{
    private const string Tag = "#LiveOpsCheatsPart#";

    private static readonly int[] Points = [200, 1000, -200, -1000];

    private readonly string _category = $"Live Ops/Change {name} Score";
    private readonly string _id = name.Replace(" ", "", StringComparison.Ordinal);

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Field<string>(_category, "Add score", AddScore),
        .. Points.Select(points => Button(_category, points.ToString("+0;-0", CultureInfo.InvariantCulture), () => AddScore(points, "change score count"))),
    ];

    private void AddScore(string text)
    {
        if (int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var points))
            AddScore(points, $"Add{_id}Score");
        else
            Log.Exception(new FormatException($"{Tag}Unable to parse string \"{text}\" to integer value"));
    }

    private void AddScore(int points, string purpose)
    {
        if (!launcher.TryGetLaunchedLiveOpsAction<TRace>(out var race))
        {
            Log.Exception(new InvalidOperationException($"{Tag}Unable to {purpose} because Launcher does not contain any launched {_id} action"));
            return;
        }
        race.AddPoints(points);
        Log.Info($"{Tag}{_id} score: {race.CurrentUserScore}");
    }
}
