using Engine.Animation;
using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>A clip in one run of a timeline.</summary>
internal sealed class EventTrackBehaviour(EventBaseClip clip, ISound? sound, Transform source) : TimelineAction
{
    /// <summary>The clip is over that much early, so that the last frame can't miss it.</summary>
    private const float ExitLead = 0.1f;

    private bool _isTriggerExit;

    public override void Begin()
    {
        if (sound is not null)
            clip.TriggerEnter(sound, source);
    }

    public override void Apply(float time)
    {
        if (time >= clip.Duration - ExitLead)
            End();
    }

    /// <summary>Also where the run is broken off: its music would go on for ever.</summary>
    public override void End()
    {
        if (_isTriggerExit)
            return;
        _isTriggerExit = true;
        if (sound is not null)
            clip.TriggerExit(sound);
    }
}
