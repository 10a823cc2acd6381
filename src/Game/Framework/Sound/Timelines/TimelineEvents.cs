using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Plays music for a part of a timeline.</summary>
public sealed class MusicTimelineEvent : EventBaseClip
{
    public MusicData? MusicData { get; set; }

    public override void TriggerEnter(ISound module, Transform source) => module.PlayMusic(MusicData);

    public override void TriggerExit(ISound module) => module.StopMusic(MusicData);
}

/// <summary>Plays a sound at a moment of a timeline.</summary>
public sealed class SoundTimelineEvent : EventBaseClip
{
    public SoundData? SoundData { get; set; }

    public override void TriggerEnter(ISound module, Transform source) => module.PlaySound(SoundData, source);
}
