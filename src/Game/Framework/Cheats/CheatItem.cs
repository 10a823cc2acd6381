using System.Linq.Expressions;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Orvat.Framework.Cheats;

/// <summary>One entry of the testers' panel.</summary>
/// <param name="path">Names of categories between slashes.</param>
/// <param name="action">What the entry does. That of a text field or slider takes the value.</param>
public sealed partial class CheatItem(string path, string name, CheatViewType viewType, Delegate action) : ISingleItem
{
    public string Path { get; } = path;

    public string Name { get; } = name;

    /// <summary>The name as it is shown: a long one such as "SideCharacterQuests" may go on in the next line.</summary>
    public string Label => BetweenWords().Replace(Name, "\u200B");

    public CheatViewType ViewType { get; } = viewType;

    public Delegate Action { get; } = action;

    public TextAlignment TextAlignment { get; init; } = TextAlignment.Center;

    public StretchingType StretchingType { get; init; }

    /// <summary>Where a check box reads its state.</summary>
    public Func<bool>? IsOn { get; init; }

    /// <summary>Where a slider begins.</summary>
    public Func<float>? StartValue { get; init; }

    /// <summary>What calls a marked method, with its parameter if it has one.</summary>
    public static Delegate CreateDelegate(MethodInfo method, object target) => method.CreateDelegate(
        Expression.GetDelegateType([.. method.GetParameters().Select(parameter => parameter.ParameterType), method.ReturnType]),
        target);

    [GeneratedRegex("(?<=[a-z0-9])(?=[A-Z])")]
    private static partial Regex BetweenWords();
}

/// <summary>Entries that are shown together.</summary>
public sealed class CheatsGroupItem(string path, CheatsGroupAttribute marking, Func<IEnumerable<CheatItem>> read) : IGroupItem
{
    public string Path { get; } = path;

    public GroupViewType ViewType => marking.ViewType;

    public IReadOnlyList<Key> Keys => marking.Keys;

    public bool IsReadOnRequest => marking.UpdateType == DataUpdateType.OnRequest;

    public IReadOnlyList<CheatItem> Items { get; private set; } = [];

    public void Read() => Items = [.. read()];
}
