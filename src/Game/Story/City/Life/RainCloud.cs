namespace Orvat.DeveVudodad.City.Impl;

/// <summary>A cloud that rains on what is below it. Its object is its shadow on the ground.</summary>
public sealed class RainCloud : Component
{
    /// <summary>Half of the ground on which it rains.</summary>
    [Authored] private Vector2 _reach = new(1.2f, 0.8f);

    public bool IsOver(Vector3 place)
    {
        var way = place - Transform.Position;
        return new Vector2(way.X / _reach.X, way.Y / _reach.Y).LengthSquared() < 1;
    }
}
