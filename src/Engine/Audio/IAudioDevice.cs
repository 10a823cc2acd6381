namespace Engine;

/// <summary>What makes sounds heard. When they end is counted by <see cref="Audio"/>, so a silent device changes nothing in the game.</summary>
public interface IAudioDevice : IDisposable
{
    IAudioVoice Start(Sound sound, float volume, bool isLooped);

    /// <summary>Called once a frame.</summary>
    void Update();
}
