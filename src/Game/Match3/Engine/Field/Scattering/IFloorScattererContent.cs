namespace Orvat.DeveVudodad.Match3.Impl.Systems.FloorScatterer;

/// <summary>A content that throws floors when it is destroyed.</summary>
public interface IFloorScattererContent
{
    ScatterFloorsParameters ScatterFloorsParameters { get; }
}
