namespace Orvat.DeveVudodad.Tokens.Shop;

/// <summary>A product in our own books and in the stores.</summary>
public interface IStoreData
{
    string ItemOrvatStoreId { get; }

    string ItemGoogleStoreId { get; }

    string ItemAppleStoreId { get; }
}
