using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Testers' button beside the gifts: a point more.</summary>
public sealed class BattlePassCheatsView : CheatComponent<ILiveOpsActionLauncher>
{
    [Inject] private ILiveOpsActionLauncher _launcher = null!;

    [Authored] private Button _addButton = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _addButton.Clicked += () => _launcher.GetLaunchedLiveOpsAction<BattlePassAction>()?.AddPointsByCheats(1);
    }
}
