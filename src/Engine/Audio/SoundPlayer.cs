namespace Engine;

/// <summary>Lets content start a sound, such as from a button's <c>onClick="#Door.Play"</c>. A looped one ends with its object's activity.</summary>
public sealed class SoundPlayer : Component
{
    private PlayingSound? _playing;

    [Authored]
    public Sound? Sound { get; set; }

    [Authored]
    public float Volume { get; set; } = 1;

    [Authored]
    public bool IsLooped { get; set; }

    /// <summary>How long a looped sound takes to come and to go.</summary>
    [Authored]
    public float FadeSeconds { get; set; }

    public bool IsPlaying => _playing is { IsOver: false };

    public void Play()
    {
        if (IsLooped && IsPlaying)
            return;
        _playing = Audio.Play(Sound, Volume, IsLooped, IsLooped ? FadeSeconds : 0);
    }

    public void Stop()
    {
        _playing?.Stop(FadeSeconds);
        _playing = null;
    }

    public void Toggle()
    {
        if (IsPlaying)
            Stop();
        else
            Play();
    }

    protected override void OnDisable()
    {
        if (IsLooped)
            Stop();
    }
}
