using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;

namespace Orvat.HollinOfUsko.Juusko;

public sealed record JuuskoState : TokenEventState
{
    public JuuskoConfig Config { get; set; } = new();

    public int TotalPoints { get; set; }

    public int PlayerPosition { get; set; }

    public int DynamicSectorsOffset { get; set; }

    /// <summary>What a random sector became, as long as the player stands there.</summary>
    public JuuskoSectorType? RandomSectorOverride { get; set; } = JuuskoSectorType.None;

    public bool IsEventComplete { get; set; }

    public int NumberAttemptsLeavePrison { get; set; }

    public override ITokenEventBalance TokenBalance => Config;

    public bool IsCurrentSectorDynamic() =>
        Config.DynamicSectors.Any(sector => Config.CalculateSectorPosition(sector.StartSector, DynamicSectorsOffset) == PlayerPosition);

    /// <summary>-1 before the first.</summary>
    public int GetLastCompletedStep() => Config.Steps.Count(step => step.EventPoints <= TotalPoints) - 1;
}
