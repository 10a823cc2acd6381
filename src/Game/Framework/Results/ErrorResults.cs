/*
 * Represents failures, with or without an expected value, and a fixed kind for a missing
 * connection. Codes left out become 0.
 */
namespace Orvat.Framework;

public class ErrorResult(string message, long statusCode, long grpcCode) : Result(false, message, statusCode, grpcCode)
{
    public ErrorResult(string message = "") : this(message, 0, 0)
    {
    }
}

/// <summary>
/// The default data is never handed out, because Data throws while Success is false.
/// </summary>
public class ErrorResult<T>(string message, long statusCode, long grpcCode) : Result<T>(false, message, statusCode, grpcCode, default!)
{
    public ErrorResult(string message = "") : this(message, 0, 0)
    {
    }
}

public class InternetUnavailableErrorResult() : ErrorResult(Text)
{
    /// <summary>
    /// Internal so that the generic form can use the same message.
    /// </summary>
    internal const string Text = "Internet unavailable error";
}

public class InternetUnavailableErrorResult<T>() : ErrorResult<T>(InternetUnavailableErrorResult.Text);
