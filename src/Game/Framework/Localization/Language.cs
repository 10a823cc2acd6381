/*
 * Carries a language name as a read-only value; a default instance holds null.
 */
namespace Orvat.Framework.Localization.Impl;

public readonly struct Language(string name)
{
    public readonly string name = name;
}
