namespace Engine;

/// <summary>What makes sounds heard. When they end is counted by <see cref="Audio"/>, so a silent device changes nothing in the game.</summary>
public interface IAudioDevice : IDisposable
{
    /// <summary>Starts a sound some seconds into it, <paramref name="pace"/> times as fast and so as high as it was made.</summary>
    IAudioVoice Start(Sound sound, float volume, bool isLooped, float pace, float from);

    /// <summary>Reads a short sound ahead, so that it starts without delay.</summary>
    void Prepare(Sound sound);

    /// <summary>Frees a sound's memory, when it is no longer heard.</summary>
    void Forget(Sound sound);

    /// <summary>Called once a frame.</summary>
    void Update();
}
