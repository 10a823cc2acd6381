using Engine.Animation;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets something happen whenever a figure comes to a certain moment of its animations.</summary>
public sealed class SkeletalEventsHandlerCallback : Component
{
    [Authored] private ISkeletonHolder _skeletonComponent = null!;
    [Authored] private string _eventName = "";

    [Authored]
    public AuthoredEvent? Callback { get; set; }

    protected override void OnStart() => _skeletonComponent.Skeleton.Reached += OnReached;

    protected override void OnDestroy() => _skeletonComponent.Skeleton.Reached -= OnReached;

    private void OnReached(string moment)
    {
        if (moment == _eventName)
            Callback?.Invoke();
    }
}
