using System.Globalization;
using System.Security.Cryptography;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Tells the versions of a level file apart in analytics.</summary>
public static class LevelContentHash
{
    public const int HASH_LENGTH = 10;
    public const string MOVES_SEPARATOR = "__";

    public static string Compute(byte[]? levelBytes) =>
        levelBytes is null or [] ? "" : Convert.ToHexStringLower(MD5.HashData(levelBytes))[..HASH_LENGTH];

    /// <summary>The hash with the moves of the level, which its file does not hold.</summary>
    public static string Build(TextAsset? levelAsset, int totalMoves) => levelAsset is null
        ? ""
        : string.Create(CultureInfo.InvariantCulture, $"{Compute(levelAsset.Bytes)}{MOVES_SEPARATOR}{totalMoves}");
}
