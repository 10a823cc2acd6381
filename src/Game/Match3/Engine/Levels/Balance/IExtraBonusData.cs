namespace Orvat.DeveVudodad.Match3;

/// <summary>A bonus piece that is put on the board.</summary>
public interface IExtraBonusData
{
    int ChipId { get; }

    /// <summary>Pieces of one number are shown together, in the order of their places.</summary>
    int ContainerNumber { get; }

    int PlaceInContainer { get; }
}
