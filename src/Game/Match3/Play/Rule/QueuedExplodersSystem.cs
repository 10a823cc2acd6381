using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Runs long explosions one after the other, until the session ends.</summary>
public sealed class QueuedExplodersSystem(IMatch3Module match3Module) : IInitializable, IDisposable
{
    private readonly Queue<QueuedExploderData> _queue = [];
    private CancellationTokenSource? _session;
    private IQueuedExploder? _running;

    public void Initialize()
    {
        match3Module.OnSessionStart += BeginSession;
        match3Module.OnSessionEnd += EndSession;
    }

    public void Dispose()
    {
        match3Module.OnSessionStart -= BeginSession;
        match3Module.OnSessionEnd -= EndSession;
        EndSession();
    }

    public void EnqueueExploder(IQueuedExploder exploder, Action? onExplodeFinish = null)
    {
        // The field outlives its session by a moment, and what went off there would hold up the next level.
        if (_session is null)
            return;
        _queue.Enqueue(new QueuedExploderData(exploder, onExplodeFinish));
        if (_running is null)
            ExplodeAll(_session.Token).Forget();
    }

    private void BeginSession(ILevelSession session) => _session = new CancellationTokenSource();

    private void EndSession()
    {
        _session?.Cancel();
        _session = null;
        _queue.Clear();
        _running = null;
    }

    private async ValueTask ExplodeAll(CancellationToken ct)
    {
        while (_queue.TryDequeue(out var next))
        {
            _running = next.Exploder;
            try
            {
                await next.Exploder.ExplodeAsync(ct);
            }
            catch (Exception exception) when (!ct.IsCancellationRequested)
            {
                // Whoever waits for a broken explosion must not wait for ever.
                Log.Exception(exception);
            }
            catch (Exception)
            {
                return;
            }
            // By now the queue may belong to the next session.
            if (ct.IsCancellationRequested)
                return;
            next.OnExplodeFinish?.Invoke();
            _running = null;
        }
    }

    private readonly record struct QueuedExploderData(IQueuedExploder Exploder, Action? OnExplodeFinish);
}

/// <summary>An explosion that takes its time, and has the field for itself meanwhile.</summary>
public interface IQueuedExploder : IExploder
{
    /// <summary>The whole explosion. The token ends it with the level.</summary>
    ValueTask ExplodeAsync(CancellationToken ct);
}
