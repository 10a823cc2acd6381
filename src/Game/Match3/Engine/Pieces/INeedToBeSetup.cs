namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content to be set up from the level file, or without it when it is created during play.</summary>
public interface INeedToBeSetup
{
    void OnSetupByContentInfo(Slot slot, SlotContentData info);

    void OnSetup(Slot slot);
}
