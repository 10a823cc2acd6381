using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Tutorials.Impl;

/// <summary>What a shadow with a hole is to look like. Its graph writes it, its controller reads it.</summary>
public sealed class TutorialShadowWithHintData
{
    public event Action<TutorialShadowWithHintData>? OnComplete;

    /// <summary>Each names what an update changes.</summary>
    [Flags]
    public enum UpdateParameters
    {
        None = 0,
        ShadowVisisbility = 2,
        Target = 4,
        HoleType = 8,
        HoleOffset = 16,
        HoleSize = 32,
        HintVisibility = 64,
        HintTemplate = 128,
        HintOffset = 256,
        HintRotation = 512,
        HoleVisibility = 1024,
        ChangeContainer = 2048,
        HintScale = 4096,
    }

    public UpdateParameters UpdateMask { get; set; }

    /// <summary>What the hole lies around and the pointer points at.</summary>
    public Transform? Target { get; set; }

    public SceneObject? Container { get; set; }

    public bool ShadowVisibility { get; set; }

    public bool HoleVisibility { get; set; }

    public FigureType HoleType { get; set; }

    public Vector2 HolePositionOffset { get; set; }

    /// <summary>How much larger than its target the hole is.</summary>
    public Vector2 HoleSizeOffset { get; set; }

    public bool HintVisibility { get; set; }

    public SceneObject? HintTemplate { get; set; }

    public Vector2 HintOffset { get; set; }

    public float HintRotation { get; set; }

    public Vector3 HintScale { get; set; }

    public void InvokeComplete() => OnComplete?.Invoke(this);
}

/// <summary>A shadow that is shown, as graphs pass it on.</summary>
public sealed record TutorialShadowWithHintWrapper(TutorialShadowWithHintController Controller, TutorialShadowWithHintData Data);
