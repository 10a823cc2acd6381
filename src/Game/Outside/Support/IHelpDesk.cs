using Orvat.Framework;

namespace Orvat.HollinOfUsko.Zendesk;

/// <summary>Takes letters to those who make the game.</summary>
public interface IHelpDesk
{
    /// <summary>Where letters go; none if they stay on this computer.</summary>
    string? Host { get; }

    /// <summary>The player's letters that can be read here, newest first.</summary>
    IReadOnlyList<SentLetter> Letters { get; }

    /// <summary>Gives the letter's id.</summary>
    Task<Result<string>> Send(Letter letter, CancellationToken cancellation = default);

    Task<Result> AddComment(string letterId, string text, CancellationToken cancellation = default);

    /// <summary>The player has read the answer.</summary>
    void MarkRead(string letterId);
}

/// <param name="Email">Where an answer may go; empty if the player gave none.</param>
/// <param name="Archive">What goes along, packed.</param>
public sealed record Letter(string Subject, string Text, string Email, LetterDetails Details, IReadOnlyList<string> Tags, byte[]? Archive = null);

/// <summary>What support wants to know of the player's game, in the order of the desk's fields.</summary>
public sealed record LetterDetails(string Description, string Device, string System, string Version)
{
    public IEnumerable<string> Fields => [Description, Device, System, Version];
}

/// <param name="Answer">Empty as long as there is none.</param>
public sealed record SentLetter(string Id, DateTime Date, string Text, string Answer, bool IsNew);
