namespace Server;

/// <summary>What a request gets: an HTTP status and a JSON text.</summary>
public sealed record ServerAnswer(int Status, string Json);
