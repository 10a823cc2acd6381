using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework.Data;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;
using Orvat.Framework.SystemMessages;
using R3;

namespace Orvat.HollinOfUsko.Saves;

/// <summary>Tells the player what happened to their save, once nothing else is going on, and saves again until it works.</summary>
public sealed class SaveTroubleTeller(
    ISaveStateProvider saves, IViewStack viewStack, IScenes scenes, IMatch3Module match3Module, ICutScenes cutScenes, IStoryPointEvents storyPointEvents,
    ISystemMessages systemMessages, IDiscSpaceUtils discSpace, SaveTroubleWindows windows) : IInitializable, IDisposable
{
    private const float CalmSeconds = 0.5f;
    private const float SecondsBetweenSaves = 20;

    private readonly CancellationTokenSource _end = new();
    private IDisposable? _subscription;

    private bool IsCalm =>
        scenes is { IsLoading: false, CurrentSceneData: not null }
        && !(match3Module.IsPlaying && match3Module.IsAllTargetsReached)
        && !cutScenes.IsPlaying && !storyPointEvents.IsStoryPointEventsRunning
        && viewStack.CurrentGuiItem.CurrentValue is null or { State.CurrentValue: ViewState.Visible };

    public void Initialize() => _subscription = saves.Troubles.Subscribe(trouble => Tell(trouble).Forget());

    public void Dispose()
    {
        _subscription?.Dispose();
        _end.Cancel();
    }

    private async ValueTask Tell(SaveTrouble trouble)
    {
        var calmSince = GameTime.Unscaled.Now;
        await Wait.Until(
            () =>
            {
                if (!IsCalm)
                    calmSince = GameTime.Unscaled.Now;
                return GameTime.Unscaled.Now - calmSince >= CalmSeconds;
            },
            _end.Token);
        if (trouble == SaveTrouble.NotWritten && discSpace.GetAvailableSpace() == 0)
            await systemMessages.ShowNoDiskSpace();
        else
            await viewStack.ShowModalView(windows[trouble]);
        while (trouble == SaveTrouble.NotWritten && !saves.Save(saves.GetSave()))
            await Wait.Seconds(SecondsBetweenSaves, GameTime.Unscaled, _end.Token);
    }
}
