using Orvat.Framework.Loader;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>
/// While the player finds the play button, makes what home needs and the button doesn't: one service at a time, and in each frame only as many as nobody
/// notices.
/// </summary>
public sealed class SecondWaveRunner(SecondWave wave, SignalBus signalBus) : IInitializable, IDisposable
{
    private const double MostOfFrame = 0.004;

    private IDisposable? _start;
    private IDisposable? _frames;

    public void Initialize() => _start = signalBus.Subscribe<OnLoadCompleteSignal>(() => _frames ??= FrameLoop.Subscribe(FramePhase.Update, MakeSome));

    public void Dispose()
    {
        _start?.Dispose();
        _frames?.Dispose();
    }

    private void MakeSome()
    {
        var start = GameTime.SinceStartForWork;
        while (!wave.IsOver && GameTime.SinceStartForWork - start < MostOfFrame)
            wave.Step();
        if (wave.IsOver)
            _frames?.Dispose();
    }
}
