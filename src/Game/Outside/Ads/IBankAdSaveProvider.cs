namespace Orvat.DeveVudodad.Ads;

public interface IBankAdSaveProvider
{
    /// <summary>The part of the document that is current now: not to be kept.</summary>
    IBankAdSave GetBankAdSave();
}
