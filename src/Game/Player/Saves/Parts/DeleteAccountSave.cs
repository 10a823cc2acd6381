using Google.Protobuf.WellKnownTypes;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class DeleteAccountSave : ISavesPart
{
    /// <summary>Whether the player still wants the account deleted.</summary>
    public bool IsActiveRecord => DeleteAccountRecords.Any(record => !record.IsCanceled);

    /// <summary>Oldest first. The list follows later changes.</summary>
    public IReadOnlyList<DeleteAccountRecord> Records => DeleteAccountRecords;

    public void Add(string ticketId, string email = "") => Add(new DeleteAccountRecord { Date = Timestamp.FromDateTime(Device.UtcNow), TicketId = ticketId, Email = email });

    public void Add(DeleteAccountRecord record) => DeleteAccountRecords.Add(record);

    /// <summary>Only the oldest request of the ticket.</summary>
    public void Cancel(string ticketId)
    {
        if (DeleteAccountRecords.FirstOrDefault(record => record.TicketId == ticketId) is { } request)
            request.IsCanceled = true;
    }
}
