/*
 * Passes the quests' events on to PreloadedViewsLogic as triggers with the quest's id, from
 * Initialize until Dispose.
 */
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Tells the views that are made ahead of time how the quests go.</summary>
public sealed class PreloadedViewsHelper(IQuests quests, PreloadedViewsLogic preloadedViewsLogic) : IInitializable, IDisposable
{
    public void Initialize()
    {
        quests.OnQuestAdded += OnQuestAddedHandler;
        quests.OnQuestCompleted += OnQuestCompleteHandler;
        // Quests that are open already are not announced by OnQuestAdded, so they are handed over
        // in one go. Subscribing first means that none opened during this call is missed.
        preloadedViewsLogic.InitPreloadedViews(quests.AvailableQuests);
    }

    public void Dispose()
    {
        quests.OnQuestAdded -= OnQuestAddedHandler;
        quests.OnQuestCompleted -= OnQuestCompleteHandler;
    }

    public void OnQuestAddedHandler(IQuest quest) => preloadedViewsLogic.HandleQuestTrigger(TriggerType.Add, quest.Id);

    public void OnQuestCompleteHandler(IQuest quest) => preloadedViewsLogic.HandleQuestTrigger(TriggerType.Complete, quest.Id);
}
