using Engine.UI;

namespace Orvat.DeveVudodad.GraphicEffects.Impl;

/// <summary>Takes the colour out of the picture beside it.</summary>
public sealed class UIToneEffect : Component
{
    [Authored] private Material _toneMaterial = null!;

    private float _toneLevel;

    /// <summary>From 0, as it is, to 1, all grey.</summary>
    [Authored]
    public float ToneLevel
    {
        get => _toneLevel;
        set
        {
            _toneLevel = Math.Clamp(value, 0, 1);
            if (IsAwake)
                Show();
        }
    }

    protected override void OnWake() => Show();

    private void Show()
    {
        var material = _toneLevel > 0 ? _toneMaterial.Copy() : null;
        material?.Values.Set("_Tone", _toneLevel);
        SceneObject.RequireComponent<Graphic>().Material = material;
    }
}
