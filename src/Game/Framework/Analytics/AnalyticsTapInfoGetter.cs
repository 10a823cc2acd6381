/*
 * Turns touches and left clicks into a list of taps and swipes, in percent of the screen. Each
 * update, Note keeps where a finger came down and adds a gesture once it lifts, while clicks are
 * added at once. GetTapInfo merges the gestures for reading but keeps them until Clear.
 */
namespace Orvat.Framework.Analytics;

/// <summary>Notes where the player touches the screen while a window is open.</summary>
public sealed class AnalyticsTapInfoGetter : Component
{
    /// <summary>
    /// Fingers now pressing, by finger id.
    /// </summary>
    private readonly Dictionary<int, (int X, int Y)> _startPositions = [];
    private readonly List<(int X, int Y, GestureType Type)> _gestures = [];

    /// <summary>Equal touches after each other count as one entry. Fingers that still press come last, each time only once.</summary>
    public IReadOnlyList<TapData> GetTapInfo()
    {
        var taps = new List<TapData>();
        // Comparing with the last entry's own count leaves only place and type to differ: taps at
        // (12, 80), (12, 80) and (50, 5) give counts 2 and 1.
        foreach (var (x, y, type) in _gestures)
            if (taps is [.., var last] && last == new TapData(x, y, last.Count, type))
                taps[^1] = last with { Count = last.Count + 1 };
            else
                taps.Add(new TapData(x, y, 1, type));
        foreach (var (x, y) in _startPositions.Values)
            taps.Add(new TapData(x, y, 1, GestureType.Tap));
        // A finger reported here is forgotten, so when it lifts later, Remove fails and it isn't
        // noted again.
        _startPositions.Clear();
        return taps;
    }

    public void Clear() => _gestures.Clear();

    protected override void OnUpdate()
    {
        foreach (var touch in Input.Touches)
            Note(touch);
        if (Input.WentDown(MouseButton.Left))
            Add(PercentOf(Input.MousePosition), GestureType.Tap);
    }

    private void Note(Touch touch)
    {
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                _startPositions.TryAdd(touch.FingerId, PercentOf(touch.Position));
                break;
            case TouchPhase.Ended when _startPositions.Remove(touch.FingerId, out var start):
                // A swipe is noted where it began. Movement that stays within the same whole
                // percent is still a tap.
                Add(start, PercentOf(touch.Position) == start ? GestureType.Tap : GestureType.Swipe);
                break;
            case TouchPhase.Canceled:
                _startPositions.Remove(touch.FingerId);
                break;
        }
    }

    private void Add((int X, int Y) at, GestureType type) => _gestures.Add((at.X, at.Y, type));

    /// <summary>
    /// Y is turned over to count from the top: on a screen 200 high, a point at 150 gives 100 - 75
    /// = 25.
    /// </summary>
    private static (int X, int Y) PercentOf(Vector2 point) =>
        ((int)(100 * Share(point.X, Screen.Size.X)), (int)(100 - 100 * Share(point.Y, Screen.Size.Y)));

    /// <summary>
    /// Points outside the screen land on its edge, and a screen without size gives 0 instead of a
    /// division by zero.
    /// </summary>
    private static float Share(float value, float whole) => whole > 0 ? Math.Clamp(value / whole, 0, 1) : 0;
}
