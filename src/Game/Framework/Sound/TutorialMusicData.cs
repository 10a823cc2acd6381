namespace Orvat.Framework.Sound.Impl;

/// <summary>A request for music that is put together while the game runs.</summary>
public sealed class TutorialMusicData : IGuidMusicData
{
    public Guid Guid { get; set; }

    public string Music { get; set; } = "";

    public bool DestroyMusic { get; set; }

    public bool Fade { get; set; }

    public float FadePoint { get; set; }

    public float Time { get; set; }

    public float CurrentVolume { get; set; }

    public float FinalVolume { get; set; }

    public string Effect { get; set; } = "";

    public float StartEffect { get; set; }

    public float EndEffect { get; set; }

    public float TimeEffect { get; set; }

    public int Priority { get; set; }

    public bool ForceEffect { get; set; }
}
