using Engine.UI;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>Tells once what the event is about, and leads to its board.</summary>
public sealed class UskanBingoStartWindow : Component
{
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;

    [Authored] private Button _buttton = null!;

    private UskanBingoAction? _liveOpsAction;

    protected override void OnStart()
    {
        _liveOpsAction = _liveOpsActionsLauncher.GetLaunchedLiveOpsAction<UskanBingoAction>();
        if (_liveOpsAction is null)
            Log.Error("#UskanBingoStartWindow# Failed to get UskanBingoAction");
        else
            _buttton.Clicked += () => ShowMainWindowAsync(_liveOpsAction).Forget();
    }

    /// <summary>Stays under the board, which is to cover it.</summary>
    private async Task ShowMainWindowAsync(UskanBingoAction action)
    {
        _buttton.Interactable = false;
        await action.ShowWindowAsync(new("dlg_start_action", "button", ""), needWaitForViewStackRelease: false, hidePreviousView: false, LayersId.Main);
        GetComponent<IView>().OrNone()?.Hide();
    }
}
