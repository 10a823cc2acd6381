using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.WhatsNew.Impl;

/// <summary>Tells the news, unless a tournament leaves no time for it.</summary>
public sealed class WhatsNewStoryPointEventExecutor : FrameworkBehaviour<IQuests>, IStoryPointEventExecutor
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ILiveOpsActionLauncher _liveOpsActionLauncher = null!;
    [Inject] private IQuests _quests = null!;

    [Authored] private AssetReference<SceneObject> _whatsNewWindow = new();
    [Authored] private float _windowSpawnDelay = 0;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => IsCompleted = false;

    public void StartEvent()
    {
        if (_liveOpsActionLauncher.IsDailyTournamentActive && _quests.AllAvailableQuestsIncludingHidden.Count > 0)
            IsCompleted = true;
        else
            Show().Forget();
    }

    private async Task Show()
    {
        try
        {
            await Wait.Seconds(_windowSpawnDelay, cancellation: DestroyToken);
            await _viewStack.ShowModalView(new ViewData(_whatsNewWindow, LayersId.Main));
        }
        finally
        {
            IsCompleted = true;
        }
    }
}
