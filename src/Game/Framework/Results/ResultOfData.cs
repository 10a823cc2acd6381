/*
 * Adds a value to the outcome of a call and guards its reading: Data throws on a failed result, so
 * check Success first. Setting it is allowed in either state and doesn't turn a failure into a
 * success.
 */
namespace Orvat.Framework;

/// <summary>A result with a value, which only a successful one gives out.</summary>
public class Result<T>(bool success, string message, long statusCode, long grpcCode, T data)
    : Result(success, message, statusCode, grpcCode)
{
    private T _data = data;

    public Result(bool success, string message, T data) : this(success, message, 0, 0, data)
    {
    }

    public Result(bool success, T data) : this(success, "", data)
    {
    }

    public T Data
    {
        get => Success ? _data : throw new InvalidOperationException("The property call is not allowed for the current state of the object.");
        set => _data = value;
    }
}
