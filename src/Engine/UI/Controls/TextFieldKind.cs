namespace Engine.UI;

/// <summary>What a <see cref="TextField"/> takes.</summary>
public enum TextFieldKind
{
    Anything,
    WholeNumber,

    /// <summary>With a point or a comma.</summary>
    Number,
}
