using System.Diagnostics.CodeAnalysis;
using Orvat.Framework;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.DeleteAccount;

/// <summary>Remembers that the player asked for the account to be deleted. Who asks support, and writes the save, calls this.</summary>
public interface IDeleteAccountModule : IModule
{
    /// <param name="email">Where the player wants to be answered.</param>
    void Delete(string ticketId, string email = "");

    void Cancel(string ticketId);

    /// <summary>The newest request that still holds.</summary>
    bool TryGetDeleteAccountRecord([NotNullWhen(true)] out DeleteAccountRecord? record);
}
