namespace Orvat.Framework.Cheats;

/// <summary>One entry of the debug panel.</summary>
public sealed class CheatItem : ISingleItem
{
    public Guid Id { get; } = Guid.NewGuid();

    public string Name { get; set; } = "";

    public string? Path { get; set; }

    public CheatViewType ViewType { get; set; }

    public TextAlignment TextAlignment { get; set; } = TextAlignment.Center;

    public StretchingType StretchingType { get; set; }

    public IBaseCheatsPart? ClassInstance { get; set; }

    /// <summary>What the entry runs; inputs and sliders give it their value.</summary>
    public Delegate? Action { get; set; }

    /// <summary>More for the view, such as where a toggle reads its state.</summary>
    public IReadOnlyList<object?>? OtherParameters { get; private set; }

    public void SetOtherParameters(params object?[] parameters) => OtherParameters = parameters;
}
