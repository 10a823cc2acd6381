namespace Server;

/// <summary>Ends a request that can't be served. Clients tell the reasons apart by status and code.</summary>
internal sealed class Refusal(int status, int code, string message) : Exception(message)
{
    /// <summary>The code of a server that has trouble of its own.</summary>
    public const int Unavailable = 14;

    public int Status { get; } = status;

    public int Code { get; } = code;

    /// <summary>What whoever runs the server can do about it.</summary>
    public string? Trouble { get; init; }

    public static Refusal Invalid(string message) => new(400, 3, message);

    public static Refusal NotSignedIn(string message) => new(401, 16, message);

    public static Refusal NotFound(string message) => new(404, 5, message);

    public static Refusal Gone(string message) => new(410, 5, message);

    public static Refusal Taken(string message) => new(409, 6, message);

    public static Refusal TooMuch(string message) => new(429, 8, message);

    public static Refusal Full(string trouble) => new(429, 8, "The server has no more room.") { Trouble = trouble };
}
