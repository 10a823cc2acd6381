/*
 * Represents a missing connection where a value was expected, with the non-generic class's
 * message.
 */
namespace Orvat.Framework;

public class InternetUnavailableErrorResult<T>() : ErrorResult<T>(InternetUnavailableErrorResult.Text);
