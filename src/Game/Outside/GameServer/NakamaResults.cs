/*
 * Gives certain refusals of the server a type of their own, so that callers can tell them apart by
 * type instead of comparing numbers. NakamaResult.Error picks them by HTTP status. They add no
 * data to ErrorResult, so code that handles any ErrorResult handles them too.
 */
using Orvat.Framework;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>The account, link or object is there already.</summary>
public sealed class AlreadyExistsResult(string message, long statusCode, long grpcCode) : ErrorResult(message, statusCode, grpcCode);

/// <summary>
/// Not related to the type without data: a check for AlreadyExistsResult does not match this one.
/// </summary>
public sealed class AlreadyExistsResult<T>(string message, long statusCode, long grpcCode) : ErrorResult<T>(message, statusCode, grpcCode);

public sealed class NotFoundResult(string message, long statusCode, long grpcCode) : ErrorResult(message, statusCode, grpcCode)
{
    /// <summary>
    /// For use without an answer from the server: 404 is the status NakamaResult maps to this type,
    /// and the gRPC code is 0.
    /// </summary>
    public NotFoundResult(string message) : this(message, 404, 0)
    {
    }
}

public sealed class NotFoundResult<T>(string message, long statusCode, long grpcCode) : ErrorResult<T>(message, statusCode, grpcCode)
{
    public NotFoundResult(string message) : this(message, 404, 0)
    {
    }
}

/// <summary>The server forbids it to this player.</summary>
public sealed class BanErrorResult(string message, long statusCode, long grpcCode) : ErrorResult(message, statusCode, grpcCode);

public sealed class BanErrorResult<T>(string message, long statusCode, long grpcCode) : ErrorResult<T>(message, statusCode, grpcCode);

/// <summary>Somebody else wrote the object since it was read.</summary>
public sealed class VersionCheckFailedResult<T>(string message, long statusCode, long grpcCode) : ErrorResult<T>(message, statusCode, grpcCode);
