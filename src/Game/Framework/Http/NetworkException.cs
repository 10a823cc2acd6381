namespace Orvat.Framework.Http;

/// <summary>For callers that tell a missing connection from other failures.</summary>
public sealed class NetworkException(string? message = null, Exception? innerException = null) : Exception(message, innerException);
