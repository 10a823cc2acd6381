using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Draws the particles of its object on the interface.</summary>
public sealed class UIParticleSystem : Graphic
{
    [Authored] private bool clearOnEnable = false;
    [Authored] private Sprite? _sprite = null;

    /// <summary>Goes before the authored picture.</summary>
    public Sprite? OverrideSprite
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            _sprite = value;
            MarkStale();
        }
    }

    public override Texture? Texture => throw new NotImplementedException();

    protected override void Fill(Mesh mesh) => throw new NotImplementedException();
}
