namespace Orvat.Framework.Assets.Impl;

/// <summary>Tells each frame how far something is, until it is disposed.</summary>
public sealed class ProgressObserver(IProgress<float>? progress, Func<float> getProgress) : IDisposable
{
    private readonly IDisposable? _reporting = progress is null ? null : FrameLoop.Subscribe(FramePhase.Update, () => progress.Report(getProgress()));

    public void Dispose() => _reporting?.Dispose();
}
