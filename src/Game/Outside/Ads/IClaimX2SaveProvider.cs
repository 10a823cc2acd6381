namespace Orvat.DeveVudodad.Ads;

public interface IClaimX2SaveProvider
{
    /// <summary>The part of the document that is current now: not to be kept.</summary>
    IClaimX2Save GetClaimX2Save();
}
