using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;

namespace Orvat.HollinOfUsko.UskanBingo;

public sealed record UskanBingoState : TokenEventState
{
    public UskanBingoBalanceConfig Balance { get; set; } = new();

    /// <summary>-1 before the first card.</summary>
    public int CurrentStep { get; set; } = -1;

    /// <summary>In the order in which they must be found.</summary>
    public List<UskanBingoTileState> CurrentTargetTileLayout { get; set; } = [];

    /// <summary>The tile at each place of the board.</summary>
    public List<int> CurrentCustomTileLayout { get; set; } = [];

    /// <summary>Done and paid for.</summary>
    public bool IsCurrentStepFinished { get; set; }

    public bool IsReadyToFinish { get; set; }

    public bool IsEventFinished { get; set; }

    /// <summary>Empty until a card was paid for.</summary>
    public string Result { get; set; } = "";

    public override ITokenEventBalance TokenBalance => Balance;
}

public interface IReadOnlyUskanBingoTileState
{
    int Index { get; }

    bool IsCollected { get; }
}

public interface IUskanBingoTileState : IReadOnlyUskanBingoTileState
{
    void Collect();
}

public sealed class UskanBingoTileState : IUskanBingoTileState
{
    [JsonProperty("_index")]
    public int Index { get; init; }

    [JsonProperty("_isCollected")]
    public bool IsCollected { get; private set; }

    public void Collect() => IsCollected = true;
}
