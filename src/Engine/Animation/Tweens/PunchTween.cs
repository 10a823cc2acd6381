namespace Engine.Animation;

/// <summary>Pushes a value away and lets it swing back to where it was.</summary>
public sealed class PunchTween : Vector3Tween
{
    private readonly int _swings;
    private readonly float _elasticity;

    /// <param name="getter">Reads the value.</param>
    /// <param name="setter">Writes the value.</param>
    /// <param name="punch">How far the first swing goes.</param>
    /// <param name="seconds">Until the value rests again.</param>
    /// <param name="vibrato">Swings a second.</param>
    /// <param name="elasticity">How far it swings past the start, from 0 (not at all) to 1.</param>
    public PunchTween(Func<Vector3> getter, Action<Vector3> setter, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1)
        : base(getter, setter, punch, seconds)
    {
        IsRelative = true;
        _swings = Math.Max(2, (int)MathF.Round(vibrato * seconds));
        _elasticity = elasticity;
    }

    protected override Ease UsualEase => Ease.Linear;

    protected override Vector3 At(float share)
    {
        var swing = MathF.Sin(share * _swings * MathF.PI) * (1 - share);
        return StartValue + ChangeValue * (swing < 0 ? swing * _elasticity : swing);
    }
}
