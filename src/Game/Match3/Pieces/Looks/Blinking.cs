using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Closes the eyes of its picture for a moment, now and then. Under ice or ropes they stay closed.</summary>
public sealed class Blinking : Component
{
    [Authored] private FloatRange _pause = new(4, 16);
    [Authored] private float _duration = 0.14f;
    [Authored] private List<Face> _faces = [];
    private SpriteRenderer _renderer = null!;
    private BaseSlotContent? _piece;
    private Face? _blink;
    private double _nextChange;

    protected override void OnWake()
    {
        _renderer = SceneObject.RequireComponent<SpriteRenderer>();
        _piece = SceneObject.GetComponentInParents<BaseSlotContent>();
    }

    protected override void OnEnable() => Wait();

    protected override void OnDisable() => Open();

    protected override void OnUpdate()
    {
        if (_piece is { IsAnimationPaused.Value: true })
            Close(0);
        else if (GameTime.Scaled.Now < _nextChange)
            return;
        else if (_blink is null)
            Close(_duration);
        else
            Open();
    }

    private void Close(float duration)
    {
        foreach (var face in _faces)
        {
            if (face.Open != _renderer.Sprite)
                continue;
            _blink = face;
            _renderer.Sprite = face.Closed;
            _nextChange = GameTime.Scaled.Now + duration;
            return;
        }
        if (_blink is null)
            Wait();
    }

    private void Open()
    {
        // A chip that was recoloured meanwhile has open eyes already.
        if (_blink is { } face && _renderer.Sprite == face.Closed)
            _renderer.Sprite = face.Open;
        _blink = null;
        Wait();
    }

    private void Wait() => _nextChange = GameTime.Scaled.Now + _pause.At(Randomness.Looks.NextFloat());

    /// <summary>One picture with open and with closed eyes.</summary>
    public record Face(Sprite? Open, Sprite? Closed);
}
