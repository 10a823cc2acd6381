using Engine.Animation;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Something beside the list that comes and goes by a timeline each; without one it is there or gone at once.</summary>
public sealed class QuestSecondaryView : Component
{
    [Authored] private SceneObject _view = null!;
    [Authored] private TimelinePlayer? _playableDirector = null;
    [Authored] private Timeline? _showTimeline = null;
    [Authored] private Timeline? _hideTimeline = null;

    public Task Show(CancellationToken cancellation)
    {
        _view.SetActive(true);
        return PlayAsync(_showTimeline, cancellation);
    }

    public async Task Hide(CancellationToken cancellation)
    {
        await PlayAsync(_hideTimeline, cancellation);
        _view.SetActive(false);
    }

    private async Task PlayAsync(Timeline? timeline, CancellationToken cancellation)
    {
        if (_playableDirector is null || timeline is null)
            return;
        _playableDirector.Play(timeline);
        await Wait.Seconds(timeline.Duration, cancellation: cancellation);
    }
}
