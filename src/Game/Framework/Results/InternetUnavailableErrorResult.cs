/*
 * Represents a missing connection as a failure with a fixed message and both codes 0.
 */
namespace Orvat.Framework;

public class InternetUnavailableErrorResult() : ErrorResult(Text)
{
    internal const string Text = "Internet unavailable error";
}
