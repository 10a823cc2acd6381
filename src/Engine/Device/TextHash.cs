namespace Engine;

/// <summary>A hash of texts that is the same in every run and on every machine, unlike the runtime's own.</summary>
public static class TextHash
{
    public static int Of(ReadOnlySpan<char> text)
    {
        var hash = 2166136261;
        foreach (var letter in text)
        {
            hash = (hash ^ (letter & 0xFFu)) * 16777619;
            hash = (hash ^ (uint)(letter >> 8)) * 16777619;
        }
        return (int)hash;
    }
}
