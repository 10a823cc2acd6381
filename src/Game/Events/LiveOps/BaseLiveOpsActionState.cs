namespace Orvat.DeveVudodad.LiveOps;

/// <summary>What every action remembers. Saves hold it by these names.</summary>
public sealed class BaseLiveOpsActionState
{
    public string Guid { get; set; } = Device.NewId().ToString();

    public bool WasHudShowedFirstTime { get; set; }

    public bool WasWindowShowedFirstTime { get; set; }

    /// <summary>In UTC.</summary>
    public long TimerStartDateTicks { get; set; }

    /// <summary>What the player's clock showed when the start became known.</summary>
    public long TimerFirstDisplayDateTicks { get; set; }

    /// <summary>When the game was started by a clock that stands before the event's beginning: by such a clock its time runs from here. Else 0.</summary>
    public long EarlyClockDateTicks { get; set; }

    public bool WasTimerStartedFirstTime { get; set; }

    public bool IsTimerFinished { get; set; }

    public bool IsFinished { get; set; }

    /// <summary>The player wanted to buy what the action sells.</summary>
    public bool IsActionSuccess { get; set; }

    public string Result { get; set; } = BaseLiveOpsAction.ACTION_RESULT_NONE;

    public bool IsPurchasesInitialized { get; set; }

    public bool WasReminded { get; set; }
}
