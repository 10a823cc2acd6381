namespace Engine.Animation;

/// <summary>Throws a value about and brings it back to where it was.</summary>
public sealed class ShakeTween : Vector3Tween
{
    private readonly Vector3[] _jolts;
    private readonly bool _fadesOut;

    /// <param name="getter">Reads the value.</param>
    /// <param name="setter">Writes the value.</param>
    /// <param name="strength">How far it goes on each axis.</param>
    /// <param name="seconds">Until the value rests again.</param>
    /// <param name="vibrato">Jolts a second.</param>
    /// <param name="randomness">By how many degrees a jolt may miss the opposite of the one before.</param>
    /// <param name="fadesOut">Whether the jolts become weaker.</param>
    public ShakeTween(
        Func<Vector3> getter, Action<Vector3> setter, Vector3 strength, float seconds,
        int vibrato = 10, float randomness = 90, bool fadesOut = true)
        : base(getter, setter, strength, seconds)
    {
        IsRelative = true;
        _fadesOut = fadesOut;
        // The first and the last are the place itself.
        _jolts = new Vector3[Math.Max(2, (int)MathF.Round(vibrato * seconds)) + 1];
        var random = Randomness.Looks;
        // To one side at first: where chance has little to say, something rattles to and fro.
        var angle = random.Range(-randomness, randomness);
        for (var i = 1; i < _jolts.Length - 1; i++)
        {
            angle += 180 + random.Range(-randomness, randomness);
            var (sine, cosine) = MathF.SinCos(angle * (MathF.PI / 180));
            _jolts[i] = new Vector3(cosine, sine, random.Range(-1f, 1f));
        }
    }

    protected override Ease UsualEase => Ease.Linear;

    protected override Vector3 At(float share)
    {
        var place = Math.Clamp(share, 0, 1) * (_jolts.Length - 1);
        var last = Math.Min((int)place, _jolts.Length - 2);
        var offset = Vector3.Lerp(_jolts[last], _jolts[last + 1], place - last);
        return StartValue + ChangeValue * offset * (_fadesOut ? 1 - share : 1);
    }
}
