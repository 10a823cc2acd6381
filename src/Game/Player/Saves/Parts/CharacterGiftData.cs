using Orvat.DeveVudodad.SideCharacterQuests;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class CharacterGiftData : ICharacterGiftData
{
    public void MarkAsCollected() => IsCollected = true;
}
