namespace Orvat.DeveVudodad.LiveOps;

/// <summary>One run of an action, in UTC ticks.</summary>
public interface IActionLifeTimeData
{
    long StartTicks { get; set; }

    long FinishTicks { get; set; }
}
