using Orvat.Framework.Loader;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Signs the player in once the game can be played, unless the start did. Nobody waits for it.</summary>
public sealed class NakamaSignIn(INakamaModule nakamaModule, SignalBus signalBus) : IInitializable, IDisposable
{
    private IDisposable? _subscription;

    public void Initialize() => _subscription = signalBus.Subscribe<OnLoadCompleteSignal>(() => nakamaModule.AuthenticateAsync().Forget());

    public void Dispose() => _subscription?.Dispose();
}
