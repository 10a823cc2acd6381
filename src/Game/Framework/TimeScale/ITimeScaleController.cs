namespace Orvat.Framework.TimeScale;

/// <summary>How fast the game runs: 1 is real time, 0 stands still.</summary>
public interface ITimeScaleController
{
    float CurrentTimeScale { get; set; }

    void SetDefaultTimeScale();
}
