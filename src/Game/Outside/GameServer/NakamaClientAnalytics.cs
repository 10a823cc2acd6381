/*
 * Times the calls made through the client behind it and fires signals for their start, success or
 * failure. The public methods are inherited from NakamaClientLayer and end up in Send, which gets
 * the call, its name and what may be told of it. The result is handed back unchanged, whatever was
 * told.
 */
using Nakama;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Tells how long each call took and how it ended. Of those that come often, only failures are told.</summary>
public sealed class NakamaClientAnalytics(SignalBus signalBus, INakamaClient client) : NakamaClientLayer(client)
{
    private const string SAVE_COLLECTION = "saves";
    private const string SAVE_KEY = "savegame";
    private const string SAVE_NAME = "SendSave";

    /// <summary>
    /// Compared with the method's name before Send may replace it. No start is told for these, so
    /// the id in their failure signal has no start signal to match.
    /// </summary>
    private static readonly string[] FrequentOperations =
        [nameof(UpdateScoreForTournamentAsync), nameof(GetTournamentRecordsAsync), nameof(GetUsersAsync)];

    protected override async Task<T> Send<T>(Func<Task<T>> call, (string Name, object? Value)[]? parameters, string operation)
    {
        var isFrequent = FrequentOperations.Contains(operation);
        // The object has to be the last parameter, as WriteStorageObjectsAsync passes it. Writing
        // saves/savegame is told as SendSave, while any other key keeps the name
        // WriteStorageObjectsAsync.
        if (parameters is [.., (_, IApiWriteStorageObject { Collection: SAVE_COLLECTION, Key: SAVE_KEY })])
            operation = SAVE_NAME;
        var id = $"{Guid.NewGuid()}";
        var start = GameTime.Scaled.Now;
        if (!isFrequent)
            signalBus.Fire(new OnTechNakamaOperationStarted(id, operation));
        var result = await call();
        // The clock's difference is multiplied by 1000 and its fraction cut off, so 1.2345 becomes
        // 1234.
        var milliseconds = (long)((GameTime.Scaled.Now - start) * 1000);
        if (result.Failure)
            TellFailure(new OnTechNakamaOperationFailed(id, operation, milliseconds, result.Message, result.GrpcCode, result.StatusCode), parameters);
        else if (!isFrequent)
            signalBus.Fire(new OnTechNakamaOperationSuccess(id, operation, milliseconds));
        return result;
    }

    private void TellFailure(OnTechNakamaOperationFailed failure, (string Name, object? Value)[]? parameters)
    {
        signalBus.Fire(failure);
        // Matches only a list of exactly one parameter that holds a read id, which is how
        // ReadStorageObjectsAsync calls Send; null matches nothing. This second signal gets an id
        // of its own, not the operation's.
        if (parameters is [(_, global::Nakama.IApiReadStorageObjectId wanted)])
            signalBus.Fire(new OnTechNakamaReadStorageError($"{Guid.NewGuid()}", wanted.Collection, wanted.Key, failure.Message, failure.GRPCCode, failure.StatusCode));
    }
}

public sealed record OnTechNakamaOperationStarted(string Id, string Name);

/// <summary>The time is in milliseconds.</summary>
public sealed record OnTechNakamaOperationSuccess(string Id, string Name, long Time);

public sealed record OnTechNakamaOperationFailed(string Id, string Name, long Time, string Message, long GRPCCode, long StatusCode);

/// <summary>Which stored object it was that could not be read.</summary>
public sealed record OnTechNakamaReadStorageError(string Id, string Collection, string Key, string Message, long GRPCCode, long StatusCode);
