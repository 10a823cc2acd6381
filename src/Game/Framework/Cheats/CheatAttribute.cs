namespace Orvat.Framework.Cheats;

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
