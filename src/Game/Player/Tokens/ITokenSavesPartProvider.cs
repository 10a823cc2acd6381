namespace Orvat.DeveVudodad.Tokens;

public interface ITokenSavesPartProvider
{
    /// <summary>The part of the document that is current now: not to be kept.</summary>
    ITokenSavesPart TokenSavesPart { get; }
}
