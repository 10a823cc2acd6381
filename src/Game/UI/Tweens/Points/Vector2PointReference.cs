namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Takes x and y of a shared place in space.</summary>
public sealed class Vector2PointReference : PointReference<Vector3Reference, Vector2>
{
    protected override Vector2 Read(Vector3Reference reference) => new(reference.Value.X, reference.Value.Y);
}
