namespace Engine;

/// <summary>One sound on its way through the device.</summary>
public interface IAudioVoice
{
    void SetVolume(float volume);

    void SetPaused(bool isPaused);

    void Stop();

    /// <summary>Called when the sound's time is over: what the device still has to play of it may be heard.</summary>
    void Release();
}
