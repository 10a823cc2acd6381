namespace Orvat.Framework.Cheats;

[AttributeUsage(AttributeTargets.Method)]
public abstract class BaseCheatAttribute(string category) : Attribute
{
    public string Category { get; } = category;
}

/// <summary>
/// Marks a method that answers one entry of the testers' panel, or several. With a name and a place the method is the entry itself: it is called
/// when the entry is used.
/// </summary>
public sealed class CheatAttribute : BaseCheatAttribute
{
    public CheatAttribute() : base("")
    {
    }

    public CheatAttribute(string name, string category) : base(category) => Name = name;

    public string Name { get; } = "";

    public CheatViewType ViewType { get; set; }
}

/// <summary>
/// Marks a method that answers small entries to stand together, whose paths begin at the category. The keys belong to them in the same order, and
/// work while the panel is closed.
/// </summary>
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

/// <summary>Which way an entry fills what it stands in, where the layout there leaves its size to it.</summary>
public enum StretchingType
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
    HorizontalAndVertical = 3,
}

public enum GroupViewType
{
    Grid = 0,
    VerticalList = 1,
}

/// <summary>When the entries of a group are read.</summary>
public enum DataUpdateType
{
    /// <summary>Once, as long as the pages stay the same.</summary>
    OnInit = 0,

    /// <summary>Each time they are shown.</summary>
    OnRequest = 1,
}
