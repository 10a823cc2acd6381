/*
 * Represents a failure where a value was expected; the default passed as data can't be read.
 */
namespace Orvat.Framework;

public class ErrorResult<T>(string message, long statusCode, long grpcCode) : Result<T>(false, message, statusCode, grpcCode, default!)
{
    public ErrorResult(string message = "") : this(message, 0, 0)
    {
    }
}
