using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Follows rainbows from the magnet that they lead to, the drain, back to the one that they come from.</summary>
public sealed class MagnetsRainbowPathFinder : IDisposable
{
    private readonly IMatch3SessionInfoModule _match3SessionInfoModule;
    private readonly Dictionary<UskoMagnet, RainbowPath> _cashedRainbowPathsByDrainMagnets = [];

    public MagnetsRainbowPathFinder(IMatch3SessionInfoModule match3SessionInfoModule)
    {
        _match3SessionInfoModule = match3SessionInfoModule;
        _match3SessionInfoModule.OnSessionInfoChanged += OnSessionInfoChanged;
    }

    public void Dispose() => _match3SessionInfoModule.OnSessionInfoChanged -= OnSessionInfoChanged;

    public bool IsDrainMagnet(UskoMagnet magnet) => FindStep(magnet.ParentSlot!, magnet.Color, Side.Null).Rainbow is not null;

    /// <summary>All who ask get the same list, from which the magnets take what they have eaten.</summary>
    public RainbowPath GetRainbowPathToSourceMagnet(UskoMagnet drainMagnet)
    {
        if (_cashedRainbowPathsByDrainMagnets.TryGetValue(drainMagnet, out var known))
            return known;
        var rainbows = new List<RainbowElementPathData>();
        if (FindStep(drainMagnet.ParentSlot!, drainMagnet.Color, Side.Null).Rainbow is not { } rainbow)
        {
            Log.Error("#UskoMagnetRainbow# GetRainbowPathToSourceMagnet: magnet is not drain magnet");
            return new RainbowPath(null, drainMagnet, rainbows);
        }
        var step = FindStep(rainbow.ParentSlot!, drainMagnet.Color, rainbow.Direction);
        while (step.Side != Side.Null)
        {
            rainbows.Add(new RainbowElementPathData(step.Side, rainbow.ParentSlot!, rainbow));
            if (step.Rainbow is null)
                break;
            rainbow = step.Rainbow;
            step = FindStep(rainbow.ParentSlot!, drainMagnet.Color, rainbow.Direction);
        }
        if (step.Magnet is null)
            Log.Error("#UskoMagnetRainbow# GetRainbowPathToSourceMagnet: Source magnet not found");
        return _cashedRainbowPathsByDrainMagnets[drainMagnet] = new RainbowPath(step.Magnet, drainMagnet, rainbows);
    }

    private void OnSessionInfoChanged(SessionInfo? session) => _cashedRainbowPathsByDrainMagnets.Clear();

    /// <summary>Where the path comes from. Rainbows go before magnets.</summary>
    private static (Side Side, UskoMagnetRainbow? Rainbow, UskoMagnet? Magnet) FindStep(Slot slot, ItemColor magnetsColor, Side outSide)
    {
        foreach (var side in SideUtils.All)
            if (side != outSide && slot[side].OrNone()?.Block is UskoMagnetRainbow rainbow && rainbow.Direction == SideUtils.Mirror(side))
                return (side, rainbow, null);
        foreach (var side in SideUtils.Straight)
            if (side != outSide && slot[side].OrNone()?.Block is UskoMagnet magnet && magnet.Color == magnetsColor)
                return (side, null, magnet);
        return (Side.Null, null, null);
    }
}

/// <summary>The rainbows lie in their order from the drain to the source.</summary>
public readonly record struct RainbowPath(UskoMagnet? SourceMagnet, UskoMagnet DrainMagnet, List<RainbowElementPathData> RainbowsBetweenMagnets);

/// <summary>A rainbow, and the side on which the path goes on to the source.</summary>
public readonly record struct RainbowElementPathData(Side InSide, Slot RainbowSlot, UskoMagnetRainbow Rainbow);
