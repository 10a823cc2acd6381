using Engine.UI;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Orvat.Framework.OrvatTween;

/// <summary>Tells a flight its ends, immediately before it is played. What it lacks is logged, and the rest still plays.</summary>
public static class TweenFlights
{
    public static void SetFlight(this ITweenClip clip, Transform? from, Transform? to)
    {
        if (clip.GetEnds() is not { } ends)
            return;
        if (from.OrNone() is { } source)
            ends.SetStart(source.Position);
        else
            Log.Warning("Source is null");
        ends.SetEndAt(to);
    }

    public static void SetFlightEnd(this ITweenClip clip, Transform? to) => clip.GetEnds()?.SetEndAt(to);

    /// <summary>Flies something from one place to another.</summary>
    public static ValueTask FlyAsync(this ITweenSequenceData flight, Transform flying, Vector3 from, Vector3 to, CancellationToken cancellation)
    {
        var ends = flight.GetValueObject<TweenStrikeValueFromObject>().OrWarn(flight);
        ends?.SetStart(from);
        ends?.SetEnd(to);
        flying.Position = from;
        return flight.PlayAsync(flying, cancellation);
    }

    /// <summary>Lets something appear in the middle of the screen and fly to its icon, where it is gone.</summary>
    public static async ValueTask FlyFromMiddleAsync(this ITweenSequenceData flight, SceneObject flying, Transform icon, CancellationToken cancellation)
    {
        flying.SetActive(true);
        var middle = icon.SceneObject.GetComponentInParents<Canvas>()!.Transform.Position;
        await UntilWindowChanges(landing => flight.FlyAsync(flying.Transform, middle, icon.Position, landing), cancellation);
        cancellation.ThrowIfCancellationRequested();
        flying.SetActive(false);
    }

    /// <summary>For what is gone once it has landed. In a window of another size everything stands elsewhere, so it has landed by then.</summary>
    public static async ValueTask UntilWindowChanges(Func<CancellationToken, ValueTask> fly, CancellationToken cancellation)
    {
        using var landing = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        Screen.Resized += landing.Cancel;
        try
        {
            await fly(landing.Token);
        }
        finally
        {
            Screen.Resized -= landing.Cancel;
        }
    }

    private static TweenStrikeValueFromObject? GetEnds(this ITweenClip clip) => clip.GetValueObject<TweenStrikeValueFromObject>().OrWarn(clip);

    private static TweenStrikeValueFromObject? OrWarn(this TweenStrikeValueFromObject? ends, object flight)
    {
        if (ends is null)
            Log.Warning($"Tween clip {flight} don't have value object {nameof(TweenStrikeValueFromObject)}");
        return ends;
    }

    private static void SetEndAt(this TweenStrikeValueFromObject ends, Transform? to)
    {
        if (to.OrNone() is { } target)
            ends.SetEnd(target.Position);
        else
            Log.Warning("Target is null");
    }
}
