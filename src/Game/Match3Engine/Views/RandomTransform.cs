namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Turns and scales its object by chance when it wakes.</summary>
public sealed class RandomTransform : Component
{
    [Authored] private FloatRange rotationZ = new(0);
    [Authored] private FloatRange scaleX = new(0);
    [Authored] private FloatRange scaleY = new(0);
    [Authored] private FloatRange scale = new(0);

    protected override void OnWake() => throw new NotImplementedException();
}
