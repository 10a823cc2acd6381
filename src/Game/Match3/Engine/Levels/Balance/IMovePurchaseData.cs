namespace Orvat.DeveVudodad.Match3;

/// <summary>An offer to go on when the moves are over.</summary>
public interface IMovePurchaseData
{
    int PriceTokenId { get; }

    int PriceValue { get; }

    int MovesCounts { get; }

    /// <summary>Bonus pieces that come with the moves.</summary>
    IEnumerable<IExtraBonusData> AdditiveProducts { get; }
}
