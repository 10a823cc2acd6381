namespace Orvat.HollinOfUsko.Bundles;

/// <summary>A bundle that is due to be loaded. Records of one bundle are equal, so that a set holds each bundle once.</summary>
public readonly struct BundleRecord(string bundleName, bool isLoadByScene, bool isNotLoadByClamp) : IEquatable<BundleRecord>
{
    /// <summary>Whether only scenes that name the bundle load it.</summary>
    public readonly bool IsLoadByScene = isLoadByScene;

    public readonly string BundleName = bundleName;

    /// <summary>Whether no progress of the player makes it due.</summary>
    public readonly bool IsNotLoadByClamp = isNotLoadByClamp;

    public static bool operator ==(BundleRecord left, BundleRecord right) => left.Equals(right);

    public static bool operator !=(BundleRecord left, BundleRecord right) => !left.Equals(right);

    public bool Equals(BundleRecord other) => BundleName == other.BundleName;

    public override bool Equals(object? obj) => obj is BundleRecord other && Equals(other);

    public override int GetHashCode() => BundleName?.GetHashCode() ?? 0;
}
