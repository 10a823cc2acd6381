using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Gives its object one of several pictures.</summary>
public sealed class SetRandomSprite : Component
{
    [Authored] private Target target = default;
    [Authored] private List<Sprite> sprites = [];

    protected override void OnStart() => throw new NotImplementedException();

    /// <summary>What shows the picture.</summary>
    public enum Target
    {
        Sprite = 0,
        Image = 1,
    }
}
