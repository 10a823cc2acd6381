/*
 * Compares two elements in both arrangements, so (1,2) equals (2,1), with null elements and null
 * pairs allowed.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Two elements in no order.</summary>
public sealed class Pair<T>(T a, T b) : IEquatable<Pair<T>>
{
    public readonly T a = a;
    public readonly T b = b;

    public static bool operator ==(Pair<T>? one, Pair<T>? other) => Equals(one, other);
    public static bool operator !=(Pair<T>? one, Pair<T>? other) => !Equals(one, other);

    public bool Equals(Pair<T>? other) => other is not null
        && (AreSame(a, other.a) && AreSame(b, other.b) || AreSame(a, other.b) && AreSame(b, other.a));

    public override bool Equals(object? obj) => Equals(obj as Pair<T>);

    /// <summary>
    /// Equal pairs must share a hash, and a sum ignores order: the hashes of a and b add up alike
    /// either way.
    /// </summary>
    public override int GetHashCode() => (a?.GetHashCode() ?? 0) + (b?.GetHashCode() ?? 0);

    private static bool AreSame(T one, T other) => EqualityComparer<T>.Default.Equals(one, other);
}
