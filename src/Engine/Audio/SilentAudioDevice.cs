namespace Engine;

/// <summary>For tests and for machines without a sound device.</summary>
public sealed class SilentAudioDevice : IAudioDevice
{
    private static readonly SilentVoice Voice = new();

    public IAudioVoice Start(Sound sound, float volume, bool isLooped, float pace, float from) => Voice;

    public void Prepare(Sound sound)
    {
    }

    public void Forget(Sound sound)
    {
    }

    public void Update()
    {
    }

    public void Dispose()
    {
    }

    private sealed class SilentVoice : IAudioVoice
    {
        public void SetVolume(float volume)
        {
        }

        public void SetPaused(bool isPaused)
        {
        }

        public void Stop()
        {
        }

        public void Release()
        {
        }
    }
}
