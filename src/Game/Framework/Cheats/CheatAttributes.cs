namespace Orvat.Framework.Cheats;

[AttributeUsage(AttributeTargets.Method)]
public abstract class BaseCheatAttribute(string? category) : Attribute
{
    public string? Category { get; } = category;
}

/// <summary>
/// Marks a method that is an entry of the debug panel, under its name and place. Without them the method answers the entry itself.
/// </summary>
public sealed class CheatAttribute : BaseCheatAttribute
{
    public CheatAttribute() : base(null)
    {
    }

    public CheatAttribute(string name, string category) : base(category) => Name = name;

    public string? Name { get; }

    public CheatViewType ViewType { get; set; }

    public StretchingType StretchingType => StretchingType.None;

    public object[]? OtherParameters { get; set; }
}

/// <summary>Marks a method that answers the entries of a group. The keys belong to them in the same order.</summary>
public sealed class CheatsGroupAttribute(string category, params Key[] keys) : BaseCheatAttribute(category)
{
    public GroupViewType ViewType { get; set; }

    public DataUpdateType UpdateType { get; set; }

    public IReadOnlyList<Key> Keys { get; } = keys;
}

public enum CheatViewType
{
    /// <summary>A button.</summary>
    Default = 0,

    /// <summary>A text field with a button.</summary>
    Input = 1,

    Toggle = 2,

    Slider = 3,
}

public enum GroupViewType
{
    Grid = 0,
    VerticalList = 1,
}

public enum StretchingType
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
    HorizontalAndVertical = 3,
}
