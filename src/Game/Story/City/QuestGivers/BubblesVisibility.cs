/*
 * Carries a story point's wish to show or hide the quest bubbles to the givers in the scene. The
 * event wraps the flag in a data provider, SetData unpacks it, and StartEvent passes it to the
 * active givers and the tournament object. That happens within the call, so IsCompleted is true
 * once StartEvent returns.
 */
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using R3;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Shows or hides the bubbles of all who have a task.</summary>
public sealed class UpdateQuestGiverBubblesVisibilityStoryPointEvent(bool isVisible) : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.UPDATE_QUEST_GIVER_BUBBLES_VISIBILITY;

    public IDataProvider GetDataProvider() => new DataProvider(isVisible);
}

/// <inheritdoc cref="UpdateQuestGiverBubblesVisibilityStoryPointEvent"/>
public sealed class UpdateQuestGiverBubblesVisibilityStoryPointEventExecutor : Component, IStoryPointEventExecutor, IDataConsumer
{
    [Authored] private IQuestGiversDistributor? _questGiversDistributor = null;

    private bool _isVisible;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    /// <summary>
    /// Without data the bubbles are hidden.
    /// </summary>
    public void SetData(IDataProvider? dataProvider) => _isVisible = dataProvider?.GetData<bool>() ?? false;

    public void UpdateBubblesVisibility(bool show)
    {
        _isVisible = show;
        StartEvent();
    }

    public void StartEvent()
    {
        // A distributor set in the scene goes first; otherwise one on the same object is looked
        // up. With neither, the loop has nothing to do.
        _questGiversDistributor ??= GetComponent<IQuestGiversDistributor>();
        foreach (var giver in _questGiversDistributor?.ActiveQuestGivers ?? [])
            if (giver is null)
                Log.Error("Quest Giver Reference Is Null in QuestGiversObjectProvider!");
            else
                giver.QuestGiverBubbleController?.UpdateBubbleViewVisibility(_isVisible);
        Scenes.Active.Find<CityObjectTournamentController>()?.UpdateBubbleViewVisibility(_isVisible);
        IsCompleted = true;
    }
}
