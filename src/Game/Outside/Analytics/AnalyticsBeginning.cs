using Orvat.Analytics;
using Orvat.Framework.Loader;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Lets out what has waited, once the game can be played: whoever listens must not hold up the start.</summary>
public sealed class AnalyticsBeginning(
    AnalyticsAssistant hub, Lazy<CommonDataProvider> commonData, SecondWave secondWave, SignalBus signalBus, StartDiary diary, IOrvatAnalyticsService collector)
    : IInitializable, IDisposable
{
    private readonly CancellationTokenSource _end = new();
    private IDisposable? _subscription;

    public void Initialize() => _subscription = signalBus.Subscribe<OnLoadCompleteSignal>(() => Begin().Forget());

    public void Dispose()
    {
        _subscription?.Dispose();
        _end.Cancel();
        _end.Dispose();
    }

    private async ValueTask Begin()
    {
        await Wait.Until(() => secondWave.IsOver, _end.Token);
        diary.Close(collector);
        hub.Begin(commonData.Value);
    }
}
