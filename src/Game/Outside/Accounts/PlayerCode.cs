using System.Security.Cryptography;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Twelve letters that bring a player's game to another computer. Whoever has them has the account.</summary>
public sealed class PlayerCode(KnownCode known, INakamaModule nakamaModule)
{
    /// <summary>None of them looks like another letter or a digit.</summary>
    private const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ";
    private const int Length = 12;
    private const int GroupLength = 4;

    /// <summary>The account's own, or a new one drawn by lot.</summary>
    public string Value
    {
        get
        {
            if (nakamaModule.Account.CustomId is { Length: > 0 } linked)
                return linked;
            if (known.Value.Length == 0)
                known.Value = RandomNumberGenerator.GetString(Letters, Length);
            return known.Value;
        }
    }

    /// <summary>As it is easily copied by hand.</summary>
    public static string Format(string code) => string.Join(' ', code.Chunk(GroupLength).Select(group => new string(group)));

    /// <summary>Null for what can be nobody's code.</summary>
    public static string? Read(string text)
    {
        var code = string.Concat(text.ToUpperInvariant().Where(character => !char.IsWhiteSpace(character) && character != '-'));
        return code.Length == Length && code.All(Letters.Contains) ? code : null;
    }
}
