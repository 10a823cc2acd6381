/*
 * Represents a failure without a value; codes left out become 0, meaning none.
 */
namespace Orvat.Framework;

public class ErrorResult(string message, long statusCode, long grpcCode) : Result(false, message, statusCode, grpcCode)
{
    public ErrorResult(string message = "") : this(message, 0, 0)
    {
    }
}
