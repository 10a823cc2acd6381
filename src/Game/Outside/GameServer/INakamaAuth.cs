using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Signs the player in, and doesn't give up before it succeeded or was cancelled.</summary>
public interface INakamaAuth
{
    Task DeleteAccountAsync(CancellationToken cancellation);

    /// <param name="forceRefresh">The server no longer takes the present login, however good it looks.</param>
    Task<IResult> AuthenticateAsync(bool forceRefresh, CancellationToken cancellation);

    /// <summary>What went wrong since the last question, each line after a bar.</summary>
    string GetAndClearLogs();
}

public sealed record OnTechNakamaAuthStarted(string Id);

/// <summary>The result names the way that led in, the time is in milliseconds.</summary>
public sealed record OnTechNakamaAuthSuccess(string Id, string Result, int Time);

public sealed record OnTechNakamaAuthFailed(string Id, string Message, int Time);
