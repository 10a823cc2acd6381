/*
 * Represents success, alone or with a value, with both codes 0.
 */
namespace Orvat.Framework;

public class SuccessResult(string message = "") : Result(true, message);

public class SuccessResult<T>(string message, T data) : Result<T>(true, message, data)
{
    /// <summary>
    /// A single argument is the data, even when T is string.
    /// </summary>
    public SuccessResult(T data) : this("", data)
    {
    }
}
