namespace Engine;

/// <summary>A running time. Waits, tweens and animations name the clock they follow.</summary>
public sealed class Clock
{
    /// <summary>Seconds since the clock began.</summary>
    public double Now { get; private set; }

    /// <summary>What this frame added; 0 while the clock stands.</summary>
    public float Delta { get; private set; }

    public void Advance(float seconds)
    {
        Delta = seconds;
        Now += seconds;
    }

    public void Reset()
    {
        Now = 0;
        Delta = 0;
    }
}
