/*
 * Adds up frame times and watches memory on each update, then writes the result to the Text beside
 * it once half a second of real time has passed, and starts anew. OnWake has to find that Text
 * first. PerformanceModule sets the limits after creating the counter; without them the colour
 * stays calm.
 */
using Engine.UI;

namespace Orvat.Framework.Performance.Impl;

/// <summary>Writes the frames of each half second, and how long the longest took. It turns red when that was too long, or much waste was cleared away.</summary>
public sealed class FpsCounter : Component
{
    private const float Period = 0.5f;

    private static readonly Color Calm = Color.White;
    private static readonly Color Alarm = Color.Parse("#ff7a66");

    private Text _text = null!;
    private float _passed;
    private float _longest;
    private int _frames;
    private int _collections;
    private long _memory;
    private long _collected;

    public IPerformanceCheckConfig? Limits { get; set; }

    protected override void OnWake() => _text = SceneObject.RequireComponent<Text>();

    protected override void OnUpdate()
    {
        var duration = GameTime.RealDelta;
        (_passed, _longest, _frames) = (_passed + duration, Math.Max(_longest, duration), _frames + 1);
        LookForWaste();
        if (_passed < Period)
            return;
        // Has to come before the totals are reset, since the warning reads them. As an example, 30
        // frames in 0.5 s with a longest of 0.04 s give "60 fps, 40 ms".
        _text.Color = IsWarningDue ? Alarm : Calm;
        _text.Value = $"{_frames / _passed:0} fps, {_longest * 1000:0} ms";
        (_passed, _longest, _frames, _collected) = (0, 0, 0, 0);
    }

    /// <summary>
    /// A limit of 0 or less turns its check off. Kilobytes are rounded down and must exceed the
    /// limit: 100 warns from 103,424 bytes on.
    /// </summary>
    private bool IsWarningDue =>
        Limits is { WarningDelayMs: > 0 and var delay } && _longest * 1000 > delay
        || Limits is { GcCollectWarningKb: > 0 and var waste } && _collected / 1024 > waste;

    private void LookForWaste()
    {
        var (collections, memory) = (GC.CollectionCount(0), GC.GetTotalMemory(forceFullCollection: false));
        // A changed count reveals a collection, and the fall in memory since the last frame stands
        // for what it freed. Math.Max keeps the period's largest fall and turns a rise, as on the
        // first update, into 0.
        if (collections != _collections)
            _collected = Math.Max(_collected, _memory - memory);
        (_collections, _memory) = (collections, memory);
    }
}
