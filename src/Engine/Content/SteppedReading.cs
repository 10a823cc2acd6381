using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>
/// Reads assets in short steps between the frames, which go on meanwhile. Reading knows nothing of that: it has a thread of its own, but that one runs only
/// while the main thread waits for it, so the two never do anything at the same time.
/// </summary>
internal static class SteppedReading
{
    /// <summary>Templates lead to templates, and those to more.</summary>
    private const int StackBytes = 16 << 20;

    private static readonly SemaphoreSlim Turn = new(0);
    private static readonly SemaphoreSlim StepOver = new(0);

    /// <summary>What the reader began to read. Until it is through, some of that may lead to what is not whole yet.</summary>
    private static readonly HashSet<string> Begun = [];

    private static Thread? _reader;
    private static double _stepEnd;

    /// <summary>Not where nobody sees the frames, or where their number may not depend on the machine.</summary>
    public static bool IsOn => Graphics.Device is not NullGraphicsDevice && !Device.IsInHurry && GameTime.ConstantFrame is null;

    private static bool IsPaused => _reader is { } reader && reader != Thread.CurrentThread;

    /// <param name="secondsOfFrame">How long a step may take.</param>
    public static ValueTask<T> Run<T>(Func<T> read, Func<double> secondsOfFrame) => IsOn ? RunInSteps(read, secondsOfFrame) : new(read());

    public static async ValueTask<T> RunInSteps<T>(Func<T> read, Func<double> secondsOfFrame)
    {
        // Whoever came first is helped along.
        for (; IsPaused; await Wait.NextUpdate())
            Step(secondsOfFrame());

        var result = default(T);
        ExceptionDispatchInfo? fault = null;
        var reader = _reader = new Thread(Read, StackBytes) { IsBackground = true };
        reader.Start();
        for (Step(secondsOfFrame()); _reader == reader; Step(secondsOfFrame()))
            await Wait.NextUpdate();
        fault?.Throw();
        return result!;

        void Read()
        {
            SynchronizationContext.SetSynchronizationContext(MainThread.Context);
            Turn.Wait();
            try
            {
                result = read();
            }
            catch (Exception exception)
            {
                fault = ExceptionDispatchInfo.Capture(exception);
            }
            Begun.Clear();
            _reader = null;
            StepOver.Release();
        }
    }

    /// <summary>To be called before an asset is read. The reader rests here when its step is over.</summary>
    public static void Begin(string id)
    {
        if (_reader is null || _reader != Thread.CurrentThread)
            return;
        Begun.Add(id);
        if (GameTime.SinceStart < _stepEnd)
            return;
        StepOver.Release();
        Turn.Wait();
    }

    /// <summary>Whether an asset may not be whole yet, for whoever asks for it between two steps.</summary>
    public static bool MayLack(string id) => IsPaused && (Begun.Contains(id) || !Assets.IsLoaded(id));

    /// <summary>Reads the rest at once.</summary>
    public static void Finish()
    {
        if (IsPaused)
            Step(double.MaxValue);
    }

    private static void Step(double seconds)
    {
        if (!IsPaused)
            return;
        _stepEnd = GameTime.SinceStart + seconds;
        Turn.Release();
        StepOver.Wait();
    }
}
