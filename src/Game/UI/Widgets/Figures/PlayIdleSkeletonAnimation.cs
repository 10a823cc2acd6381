namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets figures stand still and move once in a while.</summary>
public sealed class PlayIdleSkeletonAnimation : Component
{
    [Authored] private List<IdleSkeleton> _skeletons = [];

    protected override void OnStart()
    {
        foreach (var idle in _skeletons)
            Play(idle).Forget();
    }

    private async ValueTask Play(IdleSkeleton idle)
    {
        var skeleton = idle.Skeleton.Skeleton;
        skeleton.ClearAll();
        if (skeleton.Play(idle.IdleAnimationName) is not { } rest)
            return;
        rest.Speed = 0;
        while (true)
        {
            await Wait.Seconds(Randomness.Looks.Range(idle.RandomDelayMin, idle.RandomDelayMax), cancellation: DestroyToken);
            skeleton.ClearAll();
            await Wait.Seconds(skeleton.Play(idle.IdleAnimationName)!.Length, cancellation: DestroyToken);
        }
    }
}
