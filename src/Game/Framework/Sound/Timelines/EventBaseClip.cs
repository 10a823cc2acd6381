using Engine.Animation;
using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Something to hear in a staged scene. It begins and ends once in each run, even if the timeline starts over.</summary>
public abstract class EventBaseClip : TimelineEntry
{
    public float Seconds { get; set; }

    public override float Duration => Seconds;

    public override bool IsOncePerRun => true;

    public override TimelineAction Bind(SceneObject target)
    {
        var sound = OrvatFramework.Resolve<ISound>();
        if (sound is null)
            Log.Info($"{GetType().Name} could not find the framework container for the sound module");
        return new EventTrackBehaviour(this, sound, target.Transform);
    }

    /// <param name="source">Where the timeline has it happen.</param>
    public virtual void TriggerEnter(ISound module, Transform source)
    {
    }

    public virtual void TriggerExit(ISound module)
    {
    }
}
