namespace Engine;

/// <summary>What makes sounds heard. When they end is counted by <see cref="Audio"/>, so a silent device changes nothing in the game.</summary>
public interface IAudioDevice : IDisposable
{
    IAudioVoice Start(Sound sound, float volume, bool isLooped);

    /// <summary>Reads a short sound ahead, so that it starts without delay.</summary>
    void Prepare(Sound sound);

    /// <summary>Frees a sound's memory, when it is no longer heard.</summary>
    void Forget(Sound sound);

    /// <summary>Called once a frame.</summary>
    void Update();
}
