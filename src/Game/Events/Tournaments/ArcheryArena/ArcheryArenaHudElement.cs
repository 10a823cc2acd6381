namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The icon of the arena, which also shows what the row of wins multiplies by, after a won level and when the row is lost.</summary>
public sealed class ArcheryArenaHudElement : TournamentHudElement
{
    [Authored] private ArcheryArenaHudCurrentMultiplier? _currentMultiplier = null;

    private ArcheryArenaAction Arena => (ArcheryArenaAction)Action;

    public override bool NeedShowReplenishAnimation() => base.NeedShowReplenishAnimation() || Arena.LastShownMultiplier != Arena.CurrentMultiplier;

    protected override int DefaultTokensAmount() => base.DefaultTokensAmount() * Arena.LastShownMultiplier;

    protected override async Task UpdateProgressBarAsync(int addProgress, CancellationToken cancellation)
    {
        var (from, to) = (Arena.LastShownMultiplier, Arena.CurrentMultiplier);
        Arena.LastShownMultiplier = to;
        if (_currentMultiplier is not null && (addProgress > 0 || from != to))
            await _currentMultiplier.ShowAsync(from, to, cancellation);
    }
}
