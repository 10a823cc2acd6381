using Orvat.DeveVudodad.Match3.Impl;
using FloatRange = Engine.FloatRange;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets light play on a chip here and there.</summary>
public sealed class FieldGlints : Component
{
    [Inject] private Slots _slots = null!;
    [Authored] private Particles _glint = null!;
    [Authored] private FloatRange _pause = new(0.5f, 1.6f);

    /// <summary>Where chips are glossy, from their middle.</summary>
    [Authored] private Vector2 _offset = default;

    private double _nextGlint;

    protected override void OnUpdate()
    {
        if (GameTime.Scaled.Now < _nextGlint)
            return;
        _nextGlint = GameTime.Scaled.Now + _pause.At(Randomness.Looks.NextFloat());
        if (_slots.All.Count == 0)
            return;
        var slot = _slots.All[Randomness.Looks.Next(_slots.All.Count)];
        if (slot.Chip is not { IsDestroying: false } chip)
            return;
        _glint.Transform.Position = chip.Transform.Position + new Vector3(_offset, 0);
        _glint.Play();
    }
}
