/*
 * Holds how a call ended in read-only properties. Failure is derived from Success, so the two
 * can't disagree, and codes left out are 0.
 */
namespace Orvat.Framework;

public class Result(bool success, string message, long statusCode, long grpcCode) : IResult
{
    public Result(bool success, string message = "") : this(success, message, 0, 0)
    {
    }

    public bool Success { get; } = success;

    public bool Failure => !Success;

    public string Message { get; } = message;

    public long StatusCode { get; } = statusCode;

    public long GrpcCode { get; } = grpcCode;
}
