using Engine.UI;
using Orvat.DeveVudodad.LiveOps.Impl;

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

    private async Task ShowMainWindowAsync(UskanBingoAction action)
    {
        _buttton.Interactable = false;
        await action.ShowMainWindowAsync(SceneObject, new("dlg_start_action", "button", ""));
    }
}
