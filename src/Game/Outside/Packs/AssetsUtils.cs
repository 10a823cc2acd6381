using System.Security.Cryptography;

namespace Orvat.Framework.Assets.Impl;

/// <summary>Where packs and their list lie on a server.</summary>
public static class AssetsUtils
{
    public const string MANIFEST_FILE_NAME = "assets_manifest.json";

    /// <summary>A few bytes beside the list, by which a server shows that it answers.</summary>
    public const string MANIFEST_HASH_FILE_NAME = "assets_manifest.hash";

    /// <summary>Lies beside the game's own content, and says which packs that is.</summary>
    public const string ASSETS_META_FILE_NAME = "assets_meta.json";

    /// <summary>The folder of what came with the game.</summary>
    public static string AssetBundleLocalSource { get; } = BuiltContent.FindFolder(BuiltContent.Game) ?? "";

    /// <summary>Packs belong to a version of the game, whose last number only counts mends.</summary>
    public static string GetShortVersion(string version) => version.Split('.') is [var major, var minor, _, ..] ? $"{major}.{minor}" : version;

    public static string GetRemoteBundlePath(string platform, string version, string? branch) =>
        string.Join('/', new[] { platform, version, branch }.Where(part => !string.IsNullOrEmpty(part)));

    internal static string HashOf(Stream data) => Convert.ToHexStringLower(MD5.HashData(data));
}
