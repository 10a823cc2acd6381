namespace ContentBuilder.Sounds;

/// <summary>A frequency that stays ("A4") or moves evenly, as the ear hears it, from one to another ("A4 E5").</summary>
internal readonly record struct Glide(float From, float To)
{
    public bool IsConstant => From == To;

    public float At(float share) => IsConstant ? From : From * MathF.Pow(To / From, share);

    public static Glide Parse(string text)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length is not (1 or 2) || Array.ConvertAll(parts, Pitch.Parse) is var pitches && pitches.Any(pitch => pitch <= 0))
            throw new FormatException($"'{text}' should be one pitch or two");
        return new Glide(pitches[0], pitches[^1]);
    }
}
