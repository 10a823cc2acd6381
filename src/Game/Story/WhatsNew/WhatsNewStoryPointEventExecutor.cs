/*
 * Opens the news window as a modal view when its story point event is executed. Show gives up
 * early during a daily tournament if any quest is available, hidden ones included. It doesn't
 * touch NeedShowWhatsNewDialog, which WhatsNewWindow clears on its continue button, so giving up
 * leaves the news unread.
 */
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.WhatsNew.Impl;

/// <summary>Tells the news, unless a tournament leaves no time for it.</summary>
public sealed class WhatsNewStoryPointEventExecutor : WindowStoryPointEventExecutor<IQuests>
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ILiveOpsActionLauncher _liveOpsActionLauncher = null!;
    [Inject] private IQuests _quests = null!;
    [Inject] private QuietMoment _quietMoment = null!;

    [Authored] private AssetReference<SceneObject> _whatsNewWindow = new();
    [Authored] private float _windowSpawnDelay = 0;

    protected override async Task Show(IDataProvider? data)
    {
        if (_liveOpsActionLauncher.IsDailyTournamentActive && _quests.AllAvailableQuestsIncludingHidden.Count > 0)
            return;
        // The player is checked after this wait, not before, since another window may have come up
        // meanwhile. The token ties the wait to the life of this component.
        await Wait.Seconds(_windowSpawnDelay, cancellation: DestroyToken);
        // Whoever was faster has the news after the next start.
        if (_quietMoment.IsPlayerFree)
            await _viewStack.ShowModalView(new ViewData(_whatsNewWindow, LayersId.Main));
    }
}
