using System.Runtime.CompilerServices;

namespace Engine.UI;

/// <summary>
/// How buttons and the like answer a finger. It changes only how they are drawn: their transforms stay free for
/// animations. A control without a feel of its own uses <see cref="Default"/>.
/// </summary>
public sealed class ControlFeel : DataAsset
{
    public static ControlFeel Default { get; set; } = new();

    /// <summary>The size under the finger.</summary>
    public float PressedScale { get; set; } = 0.93f;

    /// <summary>The size under a mouse that does not press.</summary>
    public float HoveredScale { get; set; } = 1.02f;

    /// <summary>The size of what the arrow keys have reached.</summary>
    public float SelectedScale { get; set; } = 1.08f;

    public float PressSeconds { get; set; } = 0.06f;

    /// <summary>How long the way back takes, which shoots a little beyond its end.</summary>
    public float ReleaseSeconds { get; set; } = 0.26f;

    public Color PressedTint { get; set; } = new(0.92f, 0.92f, 0.92f);

    public Color DisabledTint { get; set; } = new(0.72f, 0.72f, 0.76f, 0.7f);

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(static () => Default = new ControlFeel());
}
