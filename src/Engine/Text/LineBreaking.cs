namespace Engine;

/// <summary>How well a line may end at some place.</summary>
internal enum LineBreak
{
    Never,

    /// <summary>Inside a phrase that is longer than the line.</summary>
    Tolerable,
    Good,
}

/// <summary>
/// Where a line may end: after spaces and dashes, if need be after a number sign or a hyphen, and in Japanese, which has no spaces, between two phrases. A
/// phrase usually begins where kana, which end the one before, give way to another script.
/// </summary>
internal static class LineBreaking
{
    private const string NeverFirst = "、。，．・：；？！ー）］｝」』】〉》〕”’…‥ぁぃぅぇぉっゃゅょァィゥェォッャュョ々,.!?:;)]}%";
    private const string NeverLast = "（［｛「『【〈《〔“‘([{";
    private const string Closing = "、。，．：；？！）］｝」』】〉》〕”’…‥";

    /// <summary>Some languages put a space before them, which must not end a line.</summary>
    private const string NeverFirstAfterSpace = "!?:;»%…–—";

    /// <summary>A single one between two characters is more likely the end of a word than its middle.</summary>
    private const string Particles = "をはがにでとのもへや";

    /// <summary>Never part of a word, so a phrase ends behind it even where more kana follow.</summary>
    private const int ObjectParticle = 'を';

    /// <summary>They belong to the word that follows.</summary>
    private const string Prefixes = "おご";

    /// <summary>They end the word before, as in beads, bubbles and shutters.</summary>
    private const string Suffixes = "玉戸";

    public static LineBreak Between(int secondBefore, int before, int after)
    {
        if (after == ' ')
            return LineBreak.Never;
        if (before == ' ' && (secondBefore == '«' || Contains(NeverFirstAfterSpace, after)))
            return LineBreak.Never;
        if (before is ' ' or '–' or '—' or '\u200B')
            return LineBreak.Good;
        if (before is '#' or '-')
            return LineBreak.Tolerable;
        if ((!IsIdeographic(before) && !IsIdeographic(after)) || Contains(NeverFirst, after) || Contains(NeverLast, before))
            return LineBreak.Never;
        return Contains(Closing, before) || IsPhraseEnd(secondBefore, before, after) ? LineBreak.Good : LineBreak.Tolerable;
    }

    private static bool IsPhraseEnd(int secondBefore, int before, int after) =>
        before == ObjectParticle ||
        (IsHiragana(before) && !IsHiragana(after) && !Contains(Prefixes, before) && !Contains(Suffixes, after) && (IsHiragana(secondBefore) || Contains(Particles, before)));

    private static bool IsHiragana(int character) => character is >= 0x3041 and <= 0x309F;

    private static bool IsIdeographic(int character) =>
        character is >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF;

    private static bool Contains(string characters, int character) =>
        character < char.MaxValue && characters.Contains((char)character);
}
