namespace Orvat.DeveVudodad.Ads;

public interface IDailyAdChestSaveProvider
{
    /// <summary>The part of the document that is current now: not to be kept.</summary>
    IDailyAdChestSave GetDailyAdChestSave();
}
