using Orvat.DeveVudodad.LevelSelectors.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Holds the graphs that lead into a level and on from it. A level that is played by itself goes without them.</summary>
public sealed class LevelFlow : Component
{
    [Inject(Optional = true)] private LevelSelectorsModule? _levelSelectors = null;

    protected override void OnWake()
    {
        if (_levelSelectors is null)
            SceneObject.SetActive(false, "nobody leads from level to level");
    }
}
