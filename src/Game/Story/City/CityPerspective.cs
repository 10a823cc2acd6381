namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Gives what moves over the island the depth and the size that belong to its place: up the picture is away.</summary>
public sealed class CityPerspective : Component
{
    private const float DepthPerUnit = 0.1f;
    private const float ShrinkPerUnit = 0.055f;

    private float _height = float.NaN;

    public static float GetDepth(float height) => height * DepthPerUnit;

    protected override void OnLateUpdate()
    {
        var place = Transform.LocalPosition;
        if (place.Y == _height)
            return;
        _height = place.Y;
        Transform.LocalPosition = place with { Z = GetDepth(place.Y) };
        Transform.LocalScale = new Vector3(1 - ShrinkPerUnit * place.Y);
    }
}
