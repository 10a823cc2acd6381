using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>What was bought in an earlier run, and came only with this one, is shown in the first place of the story.</summary>
public sealed class ShowPurchaseConfirmStoryPointController(InAppPurchasesModule purchases, IStoryPointEvents storyPointEvents, IScenes scenes)
    : IInitializable, IDisposable
{
    public void Initialize() => scenes.OnSceneUnload += OnSceneUnload;

    public void Dispose() => scenes.OnSceneUnload -= OnSceneUnload;

    private void OnSceneUnload()
    {
        scenes.OnSceneUnload -= OnSceneUnload;
        if (purchases.HasUndisplayedTransactions)
            storyPointEvents.AddStoryPointEvent(new ShowPurchaseConfirmStoryPointEvent(), true);
    }
}

/// <summary>Something was bought that the player has not seen yet.</summary>
public sealed class ShowPurchaseConfirmStoryPointEvent : IStoryPointEvent
{
    private static readonly DataProvider Nothing = new();

    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_PURCHSE_CONFIRM;

    public IDataProvider GetDataProvider() => Nothing;
}
