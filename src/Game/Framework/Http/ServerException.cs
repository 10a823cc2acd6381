namespace Orvat.Framework.Http;

/// <summary>The server answered that it failed.</summary>
public sealed class ServerException(string? message = null, Exception? innerException = null) : Exception(message, innerException);
