namespace Orvat.Framework.OrvatTween.Impl;

public sealed class Vector3PointReference : PointReference<Vector3Reference, Vector3>
{
    protected override Vector3 Read(Vector3Reference reference) => reference.Value;
}
