using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>A window over a level that has nothing to ask: the level goes on when it hides.</summary>
public sealed class UskoLevelExitConfirmSimpleWindow : SimpleWindow
{
    [Inject] private IMatch3Scene _match3Scene = null!;

    public override void Hide()
    {
        base.Hide();
        _match3Scene.Pause(false);
    }
}
