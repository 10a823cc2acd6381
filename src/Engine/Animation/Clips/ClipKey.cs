namespace Engine.Animation;

/// <summary>A value at a time, and how the value comes there from the key before.</summary>
public sealed class ClipKey
{
    public float At { get; set; }

    /// <summary>
    /// Written as the property is written in content: numbers, a colour, true or false, a picture's id. A key without one has the value that a timeline
    /// finds when it begins.
    /// </summary>
    public string Value { get; set; } = "";

    public Ease Ease { get; set; } = Ease.InOutSine;
}
