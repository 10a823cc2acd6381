using Engine.Animation;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Plays one clip after the other on a track of the figure, and knows when each is over.</summary>
public sealed class DizeHudSkeletalDriver(Skeleton skeleton, DizeHudAnimationConfig config)
{
    /// <summary>So short before its end a round counts as over, and the next one is waited for.</summary>
    private const float LoopBoundaryEpsilonSeconds = 0.02f;

    private string _currentAnimationName = "";

    public bool Has(string name) => name.Length > 0 && skeleton.Data.Find(name) is not null;

    public void SetLoop(string name) => Start(name, isLooped: true);

    /// <summary>Ends with the clip.</summary>
    public ValueTask PlayOnceAsync(string name, CancellationToken cancellation) => WaitTrackCompleteAsync(Start(name, isLooped: false), cancellation);

    public async ValueTask PlayOnceThenLoopAsync(string oneShotAnimationName, string loopAnimationName, CancellationToken cancellation)
    {
        await PlayOnceAsync(oneShotAnimationName, cancellation);
        SetLoop(loopAnimationName);
    }

    public async ValueTask WaitLoopCycleEndAsync(CancellationToken cancellation)
    {
        if (skeleton.Current(config.BaseTrackIndex) is not { } entry)
            return;
        if (!entry.IsLooped)
        {
            await WaitTrackCompleteAsync(entry, cancellation);
            return;
        }
        if (entry.Length <= 0)
            return;
        var rest = entry.Length - entry.Time % entry.Length;
        await Wait.Seconds(rest <= LoopBoundaryEpsilonSeconds ? entry.Length : rest, cancellation: cancellation);
    }

    /// <summary>Another clip in its place ends the wait as well.</summary>
    private async ValueTask WaitTrackCompleteAsync(TrackEntry? entry, CancellationToken cancellation)
    {
        if (entry is not null)
            await Wait.While(() => !entry.IsOver && skeleton.Current(config.BaseTrackIndex) == entry, cancellation);
    }

    private TrackEntry? Start(string name, bool isLooped)
    {
        if (config.IsDebug && name != _currentAnimationName)
            Log.Error($"[DizeHud] Play animation: {_currentAnimationName = name}");
        return skeleton.Play(name, isLooped, config.BaseTrackIndex, config.MixDuration);
    }
}
