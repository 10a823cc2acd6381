namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A content of several cells that takes damage in each of them.</summary>
public struct EverySlotReceivingDamageContent()
{
    [Authored] private string _contentName = "";

    public string ContentName => _contentName;
}
