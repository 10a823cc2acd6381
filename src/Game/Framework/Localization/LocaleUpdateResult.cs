/*
 * Names the outcomes of a locale update by key, and holds a language's name.
 */
namespace Orvat.Framework.Localization.Impl;

public enum LocaleUpdateResult
{
    Unchanged = 0,
    Updated = 1,
    Added = 2,
    Deleted = 3,
}

public readonly struct Language(string name)
{
    public readonly string name = name;
}
