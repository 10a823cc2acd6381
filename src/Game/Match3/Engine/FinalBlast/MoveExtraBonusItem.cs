namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>A bonus that comes with bought moves, as content holds it.</summary>
public struct MoveExtraBonusItem() : IExtraBonusData
{
    [Authored] private int _chipId = 0;
    [Authored] private int _amount = 0;
    [Authored] private int _containerNumber = 0;
    [Authored] private int _placeInContainer = 0;

    public int ChipId => _chipId;

    public int Amount => _amount;

    public int ContainerNumber => _containerNumber;

    public int PlaceInContainer => _placeInContainer;
}
