using System.Diagnostics.CodeAnalysis;
using Google.Protobuf.WellKnownTypes;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.RemoteConfigs;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.DeleteAccount.Impl;

public sealed class DeleteAccountModule(ISaveStateProvider saveStateProvider) : IDeleteAccountModule
{
    public void Delete(string ticketId, string email) => saveStateProvider.DeleteAccountSave.Add(ticketId, email);

    public void Cancel(string ticketId) => saveStateProvider.DeleteAccountSave.Cancel(ticketId);

    public bool TryGetDeleteAccountRecord([NotNullWhen(true)] out DeleteAccountRecord? record)
    {
        record = saveStateProvider.DeleteAccountSave.Records.Where(request => !request.IsCanceled).MaxBy(request => request.Date);
        return record is not null;
    }
}

/// <summary>Shows testers the start of those who want to go, without a letter to support.</summary>
public sealed class DeleteAccountCheatsPart(RemoteConfig remoteConfig) : BaseCheatsPartGeneric<IDeleteAccountModule>
{
    private const string Category = "Tech/SaveSync";

    [Cheat("Start the fake account deletion process", Category)]
    public void Delete() => Module.Delete("");

    [Cheat("Start the fake account deletion process from the past", Category)]
    public void DeleteLongAgo()
    {
        Module.Delete("");
        if (Module.TryGetDeleteAccountRecord(out var record))
            record.Date = Timestamp.FromDateTime(Device.UtcNow.AddDays(-remoteConfig.DelayBeforeAccountDeletion));
    }

    [Cheat("Cancel the fake account deletion process", Category)]
    public void Cancel()
    {
        if (Module.TryGetDeleteAccountRecord(out var record))
            Module.Cancel(record.TicketId);
    }
}
