using System.Security.Cryptography;

namespace Orvat.Framework.Assets.Impl;

/// <summary>Where packs and their list lie on a server.</summary>
public static class AssetsUtils
{
    public const string MANIFEST_FILE_NAME = "assets_manifest.json";

    /// <summary>A few bytes beside the list, by which a server shows that it answers.</summary>
    public const string MANIFEST_HASH_FILE_NAME = "assets_manifest.hash";

    /// <summary>Packs belong to a version of the game, whose last number only counts mends.</summary>
    public static string GetShortVersion(string version) => version.Split('.') is [var major, var minor, _, ..] ? $"{major}.{minor}" : version;

    public static string GetRemoteBundlePath(string platform, string version, string? branch) =>
        string.Join('/', new[] { platform, version, branch }.Where(part => !string.IsNullOrEmpty(part)));

    internal static string HashOf(Stream data) => Convert.ToHexStringLower(MD5.HashData(data));
}
