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

/// <summary>A bonus piece that is put on the board.</summary>
public interface IExtraBonusData
{
    int ChipId { get; }

    /// <summary>Pieces of one number are shown together, in the order of their places.</summary>
    int ContainerNumber { get; }

    int PlaceInContainer { get; }
}

/// <summary>Such a bonus as content holds it.</summary>
public struct MoveExtraBonusItem() : IExtraBonusData
{
    [Authored] private int _chipId = 0;
    [Authored] private int _amount = 0;
    [Authored] private int _containerNumber = 0;
    [Authored] private int _placeInContainer = 0;

    public readonly int ChipId => _chipId;

    public readonly int Amount => _amount;

    public readonly int ContainerNumber => _containerNumber;

    public readonly int PlaceInContainer => _placeInContainer;
}
