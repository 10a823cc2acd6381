using Orvat.Framework.AppTime;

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

/// <summary>The trusted clock of this computer, while there is no server to ask.</summary>
public sealed class SystemClock(IAppTimeModule time) : IClock
{
    public DateTime UtcNow => time.GetDateTime() is var trusted && trusted > DateTime.UnixEpoch ? trusted : Device.UtcNow;

    public bool IsSynchronized => false;

    public bool IsSyncPending => false;

    public void Initialize()
    {
    }
}
