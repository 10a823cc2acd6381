namespace Orvat.Framework.Loader;

/// <summary>
/// Takes reports at once where they come on the main thread, so that none arrives after its step is over. Those of other threads follow.
/// </summary>
internal sealed class MainThreadProgress(Action<float> report) : IProgress<float>
{
    private readonly MainThread _mainThread = MainThread.Context;

    public void Report(float value)
    {
        if (SynchronizationContext.Current == _mainThread)
            report(value);
        else
            _mainThread.Post(_ => report(value), null);
    }
}
