namespace Orvat.Framework.Cheats;

public enum CheatViewType
{
    /// <summary>A button.</summary>
    Default = 0,

    /// <summary>A text field with a button.</summary>
    Input = 1,

    Toggle = 2,

    Slider = 3,
}
