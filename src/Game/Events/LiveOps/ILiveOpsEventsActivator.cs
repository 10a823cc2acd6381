namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Shows what the live events have to tell, once the player has a free moment.</summary>
public interface ILiveOpsEventsActivator
{
    bool IsLiveOpsEventsRunning { get; }
}

/// <summary>For a game without live events.</summary>
public sealed class MockLiveOpsEventsActivator : ILiveOpsEventsActivator
{
    public bool IsLiveOpsEventsRunning => false;
}
