namespace Orvat.Framework.InputModule.Impl;

/// <summary>How a panel is placed. What a field leaves out is as in a panel that was never touched.</summary>
public struct UIObjectTransformData()
{
    /// <summary>None leaves it to whatever else makes the panel grow and shrink.</summary>
    public Vector3? LocalScale { get; set; }

    /// <summary>Angles in degrees.</summary>
    public Vector3 LocalRotation { get; set; }

    public Vector3 AnchoredPosition { get; set; }

    public Vector2 AnchorMax { get; set; } = new(0.5f);

    public Vector2 AnchorMin { get; set; } = new(0.5f);

    public Vector2 Pivot { get; set; } = new(0.5f);

    public Vector2 SizeDelta { get; set; } = new(100);
}
