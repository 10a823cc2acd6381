namespace Orvat.DeveVudodad.SideCharacterQuests;

/// <summary>The gift of the day.</summary>
public interface ICharacterGiftData
{
    /// <summary>In UTC.</summary>
    long StartDateTicks { get; }

    int CharacterId { get; }

    int GiftId { get; }

    bool IsCollected { get; }

    void MarkAsCollected();
}
