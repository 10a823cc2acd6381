using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Match3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Holds the graphs that lead into a level and on from it. A level that is played by itself goes without them.</summary>
public sealed class LevelFlow : Component
{
    [Inject(Optional = true)] private LevelSelectorsModule? _levelSelectors = null;
    [Inject] private IMatch3Module _match3Module = null!;

    /// <summary>The player was in this level a moment ago, and tries it again.</summary>
    public bool IsTriedAgain { get; private set; }

    protected override void OnWake()
    {
        _match3Module.OnRestartLevel += Repeat;
        _match3Module.OnSessionWin += GoOn;
        if (_levelSelectors is null)
            SceneObject.SetActive(false, "nobody leads from level to level");
    }

    protected override void OnDestroy()
    {
        _match3Module.OnRestartLevel -= Repeat;
        _match3Module.OnSessionWin -= GoOn;
    }

    private void Repeat() => IsTriedAgain = true;

    private void GoOn(ILevelSession session) => IsTriedAgain = false;
}
