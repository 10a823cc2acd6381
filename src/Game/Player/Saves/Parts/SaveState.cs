namespace Orvat.HollinOfUsko.Saver.Data;

public partial class SaveState
{
    /// <summary>Whether the document had all the parts it needs when it was read. Not stored, and true for new ones and copies.</summary>
    public bool IsValid { get; set; } = true;
}
