/*
 * Gives the authored rockets of a side and sets them apart by offsets of -1, 0 and 1, taken by
 * index. A side whose count is not three is logged at wake but still flies, with offset 0 for any
 * rocket beyond the third.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Three rockets side by side in each of some directions.</summary>
public sealed class UskoRocketsWallExplodeEffect : BaseRocketsExplodeEffect
{
    private static readonly float[] Offsets = [-1, 0, 1];

    [Authored] private Dictionary<Side, List<RocketPart>> _rockets = [];

    protected override IReadOnlyList<RocketPart> GetRockets(Side side) => _rockets.GetValueOrDefault(side) ?? [];

    protected override float GetOffset(Side side, int rocketIndex) => Offsets.ElementAtOrDefault(rocketIndex);

    protected override void OnWake()
    {
        base.OnWake();
        if (_rockets.Values.Any(rockets => rockets.Count != Offsets.Length))
            Log.Exception(new InvalidOperationException("UskoRocketsWallExplodeEffect: Incorrect Amount of offsets"));
    }
}
