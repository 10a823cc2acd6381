namespace Engine;

/// <summary>Where a line may end: after spaces and hyphens, and between Chinese characters and Japanese kana.</summary>
internal static class LineBreaking
{
    private const string NeverFirst = "、。，．・：；？！ー）］｝」』】〉》〕”’…‥ぁぃぅぇぉっゃゅょァィゥェォッャュョ々,.!?:;)]}%";
    private const string NeverLast = "（［｛「『【〈《〔“‘([{";

    public static bool IsAllowed(int before, int after)
    {
        if (after == ' ')
            return false;
        if (before is ' ' or '-' or '–' or '—' or '\u200B')
            return true;
        return (IsIdeographic(before) || IsIdeographic(after)) && !Contains(NeverFirst, after) && !Contains(NeverLast, before);
    }

    private static bool IsIdeographic(int character) =>
        character is >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF;

    private static bool Contains(string characters, int character) =>
        character < char.MaxValue && characters.Contains((char)character);
}
