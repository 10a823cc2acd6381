/*
 * Represents success without a value; the message may be left out and both codes are 0.
 */
namespace Orvat.Framework;

public class SuccessResult(string message = "") : Result(true, message);
