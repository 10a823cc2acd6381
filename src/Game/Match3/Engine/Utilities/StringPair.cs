namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>
/// Two texts. The operators ignore their order, but as a key of a dictionary a pair differs from its reverse.
/// </summary>
public readonly struct StringPair(string firstString, string secondString) : IEquatable<StringPair>
{
    private readonly string _firstString = firstString;
    private readonly string _secondString = secondString;

    public bool IsFirstStringEqualsSecond => _firstString == _secondString;

    public static bool operator ==(StringPair a, StringPair b) => a.Equals(b) || a.Equals(b.GetReversedCopy());
    public static bool operator !=(StringPair a, StringPair b) => !(a == b);

    public StringPair GetReversedCopy() => new(_secondString, _firstString);

    public bool Equals(StringPair other) => _firstString == other._firstString && _secondString == other._secondString;

    public override bool Equals(object? obj) => obj is StringPair other && Equals(other);

    public override int GetHashCode() => HashCode.Combine(_firstString, _secondString);
}
