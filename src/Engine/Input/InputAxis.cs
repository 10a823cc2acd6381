namespace Engine;

/// <summary>A named pair of opposite directions, or a named button, with the keys that stand for it.</summary>
internal sealed record InputAxis(string Name, Key[] Positive, Key[] Negative)
{
    public static readonly InputAxis[] All =
    [
        new("Horizontal", [Key.Right, Key.D], [Key.Left, Key.A]),
        new("Vertical", [Key.Up, Key.W], [Key.Down, Key.S]),
        new("Submit", [Key.Enter, Key.KeypadEnter, Key.Space], []),
        new("Cancel", [Key.Escape], []),
    ];

    public static InputAxis Get(string name)
    {
        foreach (var axis in All)
            if (axis.Name == name)
                return axis;
        throw new ArgumentException($"There is no input axis '{name}'");
    }
}
