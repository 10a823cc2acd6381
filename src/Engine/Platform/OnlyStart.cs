using System.IO.Pipes;

namespace Engine;

/// <summary>Keeps a folder for one running program. Who starts it again only calls the first one.</summary>
public sealed class OnlyStart : IDisposable
{
    private const string FileName = "running";
    private const int MillisecondsToAnswer = 300;

    /// <summary>The first program may still open its window, or just be on its way out.</summary>
    private const int Attempts = 30;

    private readonly FileStream? _lock;
    private readonly string _pipeName;
    private readonly CancellationTokenSource _end = new();

    private OnlyStart(FileStream? fileLock, string pipeName) => (_lock, _pipeName) = (fileLock, pipeName);

    /// <summary>None if another program has the folder. It was called then; whether it answered is told, too.</summary>
    public static OnlyStart? TryBegin(string folder, out bool hasAnswered, int attempts = Attempts)
    {
        hasAnswered = false;
        var path = Path.Combine(Folders.Make(folder), FileName);
        var pipeName = $"{Device.ApplicationId}-{TextHash.Of(path):x}";
        for (var attempt = 0; attempt < attempts; attempt++)
        {
            try
            {
                return new OnlyStart(new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None), pipeName);
            }
            catch (IOException) when (File.Exists(path))
            {
                if (hasAnswered = TryCall(pipeName))
                    return null;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                // Where no file can be made, none tells of another program either.
                return new OnlyStart(null, pipeName);
            }
        }
        return null;
    }

    /// <summary>Tells on the main thread each time that the program is started again, until it quits.</summary>
    public async Task Listen(Action onCalled)
    {
        // A program on its way out has no window to show: who calls it then waits for the folder.
        ApplicationEvents.Quitting += _end.Cancel;
        try
        {
            while (true)
            {
                await using var pipe = new NamedPipeServerStream(
                    _pipeName, PipeDirection.InOut, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(_end.Token).ConfigureAwait(false);
                var heard = new TaskCompletionSource();
                MainThread.Context.Post(
                    _ =>
                    {
                        onCalled();
                        heard.SetResult();
                    },
                    null);
                await heard.Task.WaitAsync(_end.Token).ConfigureAwait(false);
                await Answer(pipe).ConfigureAwait(false);
            }
        }
        catch (Exception exception) when (exception is OperationCanceledException or IOException or UnauthorizedAccessException)
        {
            // Without an ear the folder is kept all the same.
        }
    }

    public void Dispose()
    {
        _end.Cancel();
        _lock?.Dispose();
    }

    private async Task Answer(NamedPipeServerStream pipe)
    {
        try
        {
            await pipe.WriteAsync(new byte[1], _end.Token).ConfigureAwait(false);
            // What nobody has read yet goes with the pipe: the other program hangs up.
            await pipe.ReadExactlyAsync(new byte[1], _end.Token).ConfigureAwait(false);
        }
        catch (IOException)
        {
            // It has, or no longer waited.
        }
    }

    private static bool TryCall(string pipeName)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", pipeName, PipeDirection.InOut, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            pipe.Connect(MillisecondsToAnswer);
            pipe.ReadExactlyAsync(new byte[1]).AsTask().WaitAsync(TimeSpan.FromMilliseconds(MillisecondsToAnswer)).GetAwaiter().GetResult();
            return true;
        }
        catch (Exception exception) when (exception is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
