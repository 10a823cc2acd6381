using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Tells of each login, how long it took and why it ended. An error in it is its result.</summary>
public sealed class NakamaAuthAnalytics(INakamaAuth inner, SignalBus signalBus) : INakamaAuth
{
    public Task DeleteAccountAsync(CancellationToken cancellation) => inner.DeleteAccountAsync(cancellation);

    public async Task<IResult> AuthenticateAsync(bool forceRefresh, CancellationToken cancellation)
    {
        var id = $"{Guid.NewGuid()}";
        var start = GameTime.Scaled.Now;
        signalBus.Fire(new OnTechNakamaAuthStarted(id));
        try
        {
            var result = await inner.AuthenticateAsync(forceRefresh, cancellation);
            if (result.Success)
                signalBus.Fire(new OnTechNakamaAuthSuccess(id, result.Message, MillisecondsSince(start)));
            return result;
        }
        catch (Exception exception)
        {
            var message = $"{inner.GetAndClearLogs()}{exception.Message}\n";
            signalBus.Fire(new OnTechNakamaAuthFailed(id, message, MillisecondsSince(start)));
            Log.Info($"#Authentication# Authentication Error Caught: {message}");
            return new ErrorResult();
        }
    }

    public string GetAndClearLogs() => inner.GetAndClearLogs();

    private static int MillisecondsSince(double start) => (int)((GameTime.Scaled.Now - start) * 1000);
}
