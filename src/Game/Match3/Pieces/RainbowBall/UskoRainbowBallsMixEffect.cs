/*
 * Plays a mix timeline once the base has launched: the mega clip under the mega pinwheel rule,
 * else the default one. If the chosen clip is not authored, none plays.
 */
using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Two rainbow balls that become one blast.</summary>
public class UskoRainbowBallsMixEffect : ParticleEffect
{
    [Authored] private TimelinePlayer _playableDirector = null!;
    [Authored] private Timeline? _defaultMixClip = null;
    [Authored] private Timeline? _megaMixClip = null;

    public override void Launch()
    {
        base.Launch();
        if ((SessionInfoModule.CurrentSessionInfo?.rule?.IsMegaPinwheelEnabled == true ? _megaMixClip : _defaultMixClip) is { } clip)
            _playableDirector.Play(clip);
    }
}
