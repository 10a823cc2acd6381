using SkiaSharp;

namespace Engine;

/// <summary>The game's typeface in its weights, and the system's fonts for characters that it lacks.</summary>
public static class Fonts
{
    private static readonly FontFace?[] Weights = new FontFace?[Enum.GetValues<FontWeight>().Length];
    private static readonly Dictionary<(int Character, bool IsBold), FontFace?> Substitutes = [];
    private static readonly Dictionary<string, FontFace> SystemFaces = [];

    public static FontFace Get(FontWeight weight) =>
        Weights[(int)weight] ??= new FontFace(TypefaceFile.Read(weight));

    /// <summary>Reads the usual weights ahead; may run on another thread before any text is laid out.</summary>
    public static void Prepare()
    {
        foreach (var weight in (FontWeight[])[FontWeight.SemiBold, FontWeight.Bold])
        {
            var face = Get(weight);
            face.KerningOf('A', 'V');
            GlyphAtlas.Prepare(face);
        }
    }

    /// <summary>Whether the typeface or one that stands in for it can show a character.</summary>
    public static bool Has(int character) => FaceFor(character, FontWeight.Regular) is not null;

    /// <summary>The face that shows a character: the game's own if it can; none when no font can.</summary>
    public static FontFace? FaceFor(int character, FontWeight weight)
    {
        var face = Get(weight);
        if (face.GlyphOf(character) != 0)
            return face;
        var key = (character, weight >= FontWeight.SemiBold);
        if (!Substitutes.TryGetValue(key, out var substitute))
        {
            substitute = FindInSystem(character, key.Item2);
            Substitutes[key] = substitute;
        }
        return substitute;
    }

    private static FontFace? FindInSystem(int character, bool isBold)
    {
        var typeface = SKFontManager.Default.MatchCharacter(null, isBold ? SKFontStyle.Bold : SKFontStyle.Normal, null, character);
        if (typeface is null)
            return null;
        var name = $"{typeface.FamilyName} {typeface.FontWeight}";
        if (!SystemFaces.TryGetValue(name, out var face))
            SystemFaces[name] = face = new FontFace(typeface);
        return face.GlyphOf(character) == 0 ? null : face;
    }
}
