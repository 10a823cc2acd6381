namespace Orvat.Framework;

/// <summary>The control in which a tool offers ids.</summary>
public enum Selector
{
    DropDownControl = 0,
    AutocompleteControl = 1,
}
