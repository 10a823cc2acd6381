/*
 * Turns the outcome of a client call into a Result, so that callers look at a value instead of
 * catching exceptions. Success wraps the data, and the Error methods choose the kind of result
 * from the server's HTTP status. The remaining methods cover failures that come from the game
 * itself, such as a missing session or data that cannot be converted. Most things exist twice, for
 * calls with data and for calls without.
 */
using Nakama;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Makes the results of the client's calls. Each message begins with the call's name.</summary>
public static class NakamaResult
{
    /// <summary>
    /// Compared with the operationName that the caller passes, which therefore has to be exactly
    /// the method's name in INakamaClient.
    /// </summary>
    private const string WriteStorage = nameof(INakamaClient.WriteStorageObjectsAsync);
    /// <summary>
    /// Has to equal the server's message letter for letter; with any other wording the answer
    /// becomes an ordinary ErrorResult.
    /// </summary>
    private const string VersionCheckFailed = "Storage write rejected - version check failed.";

    public static Result<T> Success<T>(T data, string operationName) => new SuccessResult<T>($"{operationName} - Success", data);

    public static Result Success(string operationName) => new SuccessResult($"{operationName} - Success");

    public static Result<T> Error<T>(Exception exception, string operationName)
    {
        // Anything but an answer from the server, such as a TimeoutException, has no status to go
        // by. Its type's name goes into the message instead.
        if (exception is not ApiResponseException answer)
            return new ErrorResult<T>(Describe(exception, operationName));
        var (message, status, code) = ($"{operationName} - {answer.Message}", answer.StatusCode, answer.GrpcStatusCode);
        // A 404 becomes a NotFoundResult. A 400 is a failed version check only if code, operation
        // and message all agree; otherwise it falls through to ErrorResult, like a 500. Status and
        // code are both long, so swapping them would still compile.
        return status switch
        {
            409 => new AlreadyExistsResult<T>(message, status, code),
            404 => new NotFoundResult<T>(message, status, code),
            403 => new BanErrorResult<T>(message, status, code),
            400 when code == 3 && operationName == WriteStorage && answer.Message == VersionCheckFailed =>
                new VersionCheckFailedResult<T>(message, status, code),
            _ => new ErrorResult<T>(message, status, code),
        };
    }

    /// <summary>
    /// Has no case for a failed version check, since storage writes answer with data and use the
    /// generic method.
    /// </summary>
    public static Result Error(Exception exception, string operationName)
    {
        if (exception is not ApiResponseException answer)
            return new ErrorResult(Describe(exception, operationName));
        var (message, status, code) = ($"{operationName} - {answer.Message}", answer.StatusCode, answer.GrpcStatusCode);
        return status switch
        {
            409 => new AlreadyExistsResult(message, status, code),
            404 => new NotFoundResult(message, status, code),
            403 => new BanErrorResult(message, status, code),
            _ => new ErrorResult(message, status, code),
        };
    }

    /// <summary>
    /// Chosen over the method above by its first argument, a string instead of an exception. It
    /// carries no status from a server.
    /// </summary>
    public static Result<T> Error<T>(string message, string operationName) => new ErrorResult<T>($"{operationName} - {message}");

    public static Result ErrorSerialize(Type type, string operationName) => new ErrorResult($"{operationName} - Can't serialize {type.FullName}");

    /// <summary>
    /// The type named in the message is the one that could not be written, whereas T is the data
    /// the caller had hoped to receive.
    /// </summary>
    public static Result<T> ErrorSerialize<T>(Type type, string operationName) => new ErrorResult<T>($"{operationName} - Can't serialize {type.FullName}");

    public static Result<T> ErrorDeserialize<T>(string operationName) =>
        new ErrorResult<T>($"{operationName} - $Can't deserialize {typeof(T).FullName}");

    /// <summary>
    /// Lets a call made before signing in end as a failed result rather than an exception.
    /// </summary>
    public static Result ErrorNullSession(string operationName) => new ErrorResult(DescribeNullSession(operationName));

    public static Result<T> ErrorNullSession<T>(string operationName) => new ErrorResult<T>(DescribeNullSession(operationName));

    private static string Describe(Exception exception, string operationName) => $"{operationName} - {exception.GetType().FullName} : {exception.Message}";

    private static string DescribeNullSession(string operationName) => $"{operationName} - The session is not set. First call and wait for authorization";
}
