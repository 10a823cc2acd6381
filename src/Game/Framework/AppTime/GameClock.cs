namespace Orvat.HollinOfUsko.GameClock;

/// <summary>The time for what players must not gain by turning the device's clock.</summary>
public interface IClock
{
    DateTime UtcNow { get; }

    /// <summary>Whether the time comes from a server.</summary>
    bool IsSynchronized { get; }

    bool IsSyncPending { get; }

    void Initialize();
}

/// <summary>The device's own clock, while there is no server to ask.</summary>
public sealed class SystemClock : IClock
{
    public DateTime UtcNow => Device.UtcNow;

    public bool IsSynchronized => false;

    public bool IsSyncPending => false;

    public void Initialize()
    {
    }
}
