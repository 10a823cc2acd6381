using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>Says in a sentence what the event is about, and leads to its ladder.</summary>
public sealed class LineEventStartWindow : Component, IDataConsumer
{
    [Authored] private Button _playButton = null!;

    private BaseLiveOpsAction? _action;

    public void SetData(IDataProvider? dataProvider) => _action = dataProvider?.GetData<BaseLiveOpsAction>();

    protected override void OnWake() => _playButton.Clicked += () => ShowMainWindowAsync().Forget();

    private async Task ShowMainWindowAsync()
    {
        if (GetComponent<IInitializableView>() is not { State.CurrentValue: ViewState.Visible } window)
            return;
        // Who asks from the ladder goes back there.
        if (_action is null)
        {
            window.Hide();
            return;
        }
        _playButton.Interactable = false;
        await _action.ShowMainWindowAsync(SceneObject, new("dlg_start_action", "button", ""));
    }
}
