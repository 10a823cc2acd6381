namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Turns and scales its object by chance when it wakes. A range without width changes nothing.</summary>
public sealed class RandomTransform : Component
{
    /// <summary>In degrees.</summary>
    [Authored] private FloatRange rotationZ = new(0);

    [Authored] private FloatRange scaleX = new(0);
    [Authored] private FloatRange scaleY = new(0);
    [Authored] private FloatRange scale = new(0);

    protected override void OnWake()
    {
        if (TryDraw(rotationZ, out var angle))
            Transform.LocalRotation += new Vector3(0, 0, angle);
        if (TryDraw(scaleX, out var width))
            Transform.LocalScale = Transform.LocalScale with { X = width };
        if (TryDraw(scaleY, out var height))
            Transform.LocalScale = Transform.LocalScale with { Y = height };
        if (TryDraw(scale, out var size))
            Transform.LocalScale *= size;
    }

    private static bool TryDraw(FloatRange range, out float value)
    {
        value = range.Interval == 0 ? 0 : range.Lerp(Randomness.Looks.NextFloat());
        return range.Interval != 0;
    }
}
