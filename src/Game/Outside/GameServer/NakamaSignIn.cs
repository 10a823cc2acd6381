using Orvat.Framework.Loader;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Signs the player in once the game can be played, unless the start did. Nobody waits for it.</summary>
public sealed class NakamaSignIn(Lazy<INakamaModule> nakamaModule, SignalBus signalBus) : IInitializable, IDisposable
{
    private readonly CancellationTokenSource _end = new();
    private IDisposable? _subscription;

    public void Initialize() => _subscription = signalBus.Subscribe<OnLoadCompleteSignal>(() => SignIn().Forget());

    public void Dispose()
    {
        _subscription?.Dispose();
        _end.Cancel();
        _end.Dispose();
    }

    /// <summary>The first picture with the play button comes before the client's code is read.</summary>
    private async ValueTask SignIn()
    {
        await Wait.NextUpdate(_end.Token);
        await nakamaModule.Value.AuthenticateAsync();
    }
}
