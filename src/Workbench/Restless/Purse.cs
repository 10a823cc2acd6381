using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.Tokens;

namespace Workbench.Restless;

/// <summary>Keeps account of what a player owns, and says when a restart has taken something from them or paid it again.</summary>
internal sealed class Purse
{
    /// <summary>What is younger may be lost to a power cut.</summary>
    private const int FramesAtRisk = 20 * 60;

    /// <summary>What was paid earlier is known for paid, and may come again.</summary>
    private const int FramesOfMemory = 60 * 60;

    /// <summary>Those that neither come nor go with time.</summary>
    private static readonly TokenId[] Counted =
    [
        TokenId.Coin, TokenId.Crystal, TokenId.HammerBooster, TokenId.SquashBooster, TokenId.Rocket, TokenId.ChargingBonus, TokenId.Bomb,
        TokenId.HorizontalBooster, TokenId.VerticalBooster, TokenId.Shuffler,
    ];

    private readonly ITokens _tokens;
    private readonly List<Change> _changes = [];
    private readonly List<Change> _paidBefore = [];
    private readonly List<string> _faults = [];

    /// <param name="before">That of the game before the restart.</param>
    /// <param name="wasClosed">Whether that game could save all it had.</param>
    public Purse(Container services, Purse? before, bool wasClosed)
    {
        _tokens = services.Resolve<ITokens>();
        _changes.Add(new Change(GameTime.Frame, null, Count()));
        if (before is not null)
            Compare(before, wasClosed);
        services.Resolve<SignalBus>().Subscribe<OnTokenAmountChangedSignal>(OnChanged);
    }

    /// <summary>While the player asks for nothing, all that is paid should be news.</summary>
    public bool IsPlayerCalm { get; set; }

    public IReadOnlyList<string> Faults => _faults;

    public override string ToString() => string.Join(", ", Counted.Zip(Count(), (token, amount) => $"{token} {amount}"));

    private void Compare(Purse before, bool wasClosed)
    {
        var found = _changes[0].Amounts;
        var end = GameTime.Frame;
        var kept = before._changes.FindLastIndex(change => change.Amounts.SequenceEqual(found));
        // All that came behind the state found was lost.
        var lost = kept < 0 ? [] : before._changes.Skip(kept + 1).Where(change => wasClosed || end - change.Frame > FramesAtRisk).ToList();
        if (kept < 0)
            _faults.Add($"what was left is not found again: {before} became {this}");
        else if (lost.Count > 0)
            _faults.Add($"a restart lost {string.Join(", ", lost)}");
        else
            _paidBefore.AddRange(before._changes.Take(kept + 1).Where(change => change.What is { Count: > 0 } && end - change.Frame < FramesOfMemory));
    }

    private void OnChanged(OnTokenAmountChangedSignal signal)
    {
        var change = new Change(GameTime.Frame, signal, Count());
        _changes.Add(change);
        if (IsPlayerCalm && signal.Count > 0 && _paidBefore.Find(paid => paid.What == signal) is { } again)
        {
            _paidBefore.Remove(again);
            _faults.Add($"a restart paid again {change}");
        }
    }

    private int[] Count() => [.. Counted.Select(token => _tokens.GetTokenById((int)token)?.Amount.CurrentValue ?? 0)];

    private sealed record Change(int Frame, OnTokenAmountChangedSignal? What, int[] Amounts)
    {
        public override string ToString() => $"{(TokenId?)What?.Id} {What?.Count:+0;-0} from '{What?.From}'";
    }
}
