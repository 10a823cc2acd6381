namespace Engine;

/// <summary>
/// Silent until there is a sound device: headphones may be connected after the start, and on Linux the service that sounds come from may still be
/// starting. What plays by then is heard from there on.
/// </summary>
internal sealed class AwaitedAudioDevice(Func<IAudioDevice?> open) : IAudioDevice
{
    private const double SecondsBetweenTries = 2;

    private readonly SilentAudioDevice _silence = new();
    private Task<IAudioDevice?>? _trying;
    private double _nextTry = GameTime.Unscaled.Now + SecondsBetweenTries;

    public IAudioVoice Start(Sound sound, float volume, bool isLooped, float pace, float from) => _silence.Start(sound, volume, isLooped, pace, from);

    public void Prepare(Sound sound) => _silence.Prepare(sound);

    public void Forget(Sound sound) => _silence.Forget(sound);

    public void Update()
    {
        if (_trying is { IsCompleted: true })
        {
            if (_trying.Result is { } device)
                Audio.GoOnWith(device);
            _trying = null;
            _nextTry = GameTime.Unscaled.Now + SecondsBetweenTries;
        }
        else if (_trying is null && GameTime.Unscaled.Now >= _nextTry)
        {
            _trying = Task.Run(open);
        }
    }

    public void Dispose() => _trying?.Result?.Dispose();
}
