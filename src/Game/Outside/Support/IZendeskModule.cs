using Orvat.Framework;
using R3;

namespace Orvat.HollinOfUsko.Zendesk;

/// <summary>Help for players: articles, letters to those who make the game, and their answers.</summary>
public interface IZendeskModule : IModule
{
    /// <summary>Letters with an answer that the player has not read yet.</summary>
    ReadOnlyReactiveProperty<int> RequestUpdatesCount { get; }

    void UpdateRequests();

    /// <summary>Opens the window from which all else is reached.</summary>
    Task InstantiateZendeskMenu();

    /// <summary>Opens a letter of the player's, the newest first, with its answer.</summary>
    Task ShowZendeskSupport(int letter = 0);

    /// <summary>Opens one of the sections, with its articles.</summary>
    Task ShowZendeskHelpCenter(int section = 0);

    /// <summary>Lets the player write a letter.</summary>
    Task ShowZendeskRequest();

    /// <summary>Sends what the player wrote, with their save and what support needs to know.</summary>
    Task<Result<string>> SendRequestAsync(string topic, string text, string email, CancellationToken cancellation = default);

    /// <summary>Asks support to delete the player's account, and gives the letter's id. A desk outside answers by mail and needs an address.</summary>
    Task<Result<string>> DeleteAccountRequestAsync(string email = "", CancellationToken cancellation = default);

    /// <summary>Withdraws that in a letter of its own, where the first can't be added to.</summary>
    Task<IResult> CancelDeletionAccountRequestAsync(string email = "", CancellationToken cancellation = default);

    /// <summary>Withdraws it in the letter that asked for it. A failure of the desk is a <see cref="ZendeskErrorResult"/>.</summary>
    Task<IResult> CancelDeletionAccountCommentRequestAsync(string ticketId, CancellationToken cancellation = default);
}

/// <param name="status">What the desk answered; none if it did not.</param>
public sealed class ZendeskErrorResult(string message, long? status) : ErrorResult(message, status ?? 0, 0)
{
    public long? Status { get; } = status;
}

public interface IZendeskConfig
{
    /// <summary>In seconds.</summary>
    int Timeout { get; }

    string Address { get; }

    IReadOnlyList<long> FieldIds { get; }
}
