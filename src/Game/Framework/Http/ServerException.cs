namespace Orvat.Framework.Http;

/// <summary>The server answered that it failed.</summary>
public sealed class ServerException(string? message = null, Exception? innerException = null) : Exception(message, innerException);

/// <summary>For callers that tell a missing connection from other failures.</summary>
public sealed class NetworkException(string? message = null, Exception? innerException = null) : Exception(message, innerException);
