/*
 * Writes a line for a call before starting it, then returns the call's task without awaiting it.
 * The line is put together from the module that ModuleOf finds for the operation and from the
 * parameters that Describe and Write turn into text. Secrets are already replaced by
 * NakamaClientLayer; nothing is struck out here.
 */
using Google.Protobuf;
using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Writes into the log what the game asks of its server, and when. How it ended stands there only if it failed.</summary>
public sealed class NakamaClientLogger(INakamaClient client) : NakamaClientLayer(client)
{
    /// <summary>
    /// Limits the description of the parameters, not the whole line. A text of 599 characters stays
    /// whole; one of 600 is cut to 599, and the mark is added after that.
    /// </summary>
    private const int MAX_LOG_LENGTH = 600;

    /// <summary>
    /// The names are written into the log line as they stand, so renaming one changes the log.
    /// </summary>
    private enum Modules
    {
        AUTH,
        ACCOUNT,
        LEADERBOARD,
        GIFT,
        STORAGE,
        TOURNAMENTS,
        SERVER_UTILITIES,
    }

    protected override Task<T> Send<T>(Func<Task<T>> call, (string Name, object? Value)[]? parameters, string operation)
    {
        if (operation != nameof(GetUsersAsync))
            Log.Info($"#NAKAMA / {ModuleOf(operation)}# {operation}{(parameters is null ? "" : $" - {Describe(parameters)}")}");
        return call();
    }

    /// <summary>
    /// An operation that is not listed counts as AUTH. That suits the sign-in, link and session
    /// calls, but a new call of another kind needs its own entry.
    /// </summary>
    private static Modules ModuleOf(string operation) => operation switch
    {
        nameof(GetAccountAsync) or nameof(UpdateAccountAsync) or nameof(UpdateUserMetadata) or nameof(GetUserSharedStateAsync) => Modules.ACCOUNT,
        nameof(ReadStorageObjectsAsync) or nameof(WriteStorageObjectsAsync) => Modules.STORAGE,
        nameof(WriteLeaderboardRecordAsync) or nameof(DeleteLeaderboardRecordAsync) or nameof(ListLeaderboardRecordsAsync) => Modules.LEADERBOARD,
        nameof(JoinTournamentAsync) or nameof(UpdateScoreForTournamentAsync) or nameof(GetTournamentRecordsAsync) => Modules.TOURNAMENTS,
        nameof(AcceptGiftAsync) or nameof(GetGiftAsync) => Modules.GIFT,
        nameof(GetServerCurrentTimeAsync) => Modules.SERVER_UTILITIES,
        _ => Modules.AUTH,
    };

    private static string Describe((string Name, object? Value)[] parameters)
    {
        var text = string.Concat(parameters.Select(parameter => $" {parameter.Name} : {Write(parameter.Name, parameter.Value)}"));
        return text.Length < MAX_LOG_LENGTH ? text : $"{text[..(MAX_LOG_LENGTH - 1)]} [...]";
    }

    /// <summary>
    /// A missing Version leaves nothing after the colon, whereas missing ownerIds are written as
    /// null. Protobuf messages use their own text form, and other objects go through Newtonsoft.
    /// </summary>
    private static string Write(string name, object? value) => value switch
    {
        null when name == "ownerIds" => "null",
        null => "",
        string or bool or int or IMessage => $"{value}",
        _ => JsonConvert.SerializeObject(value),
    };
}
