namespace Server;

/// <summary>What a request gets: an HTTP status and a JSON text.</summary>
/// <param name="Trouble">What went wrong at the server, for the eyes of whoever runs it.</param>
public sealed record ServerAnswer(int Status, string Json, string? Trouble = null)
{
    /// <summary>Clients tell the reasons apart by status and code, and show the message to nobody.</summary>
    public static ServerAnswer Refuse(int status, int code, string message, string? trouble = null) =>
        new(status, ServerJson.Write(new { error = message, message, code }), trouble);
}
