using Orvat.DeveVudodad.Quests.Impl;

namespace Orvat.DeveVudodad.Quests;

public static class QuestsConditionsBindings
{
    public static Container BindQuestsConditions(this Container container, QuestsConditionsResourcesProvider resources)
    {
        container.Bind<QuestsConditionsResourcesProvider>().ToInstance(resources);
        container.BindAll<QuestStartConditionsSystem>();
        container.BindAll<QuestsTimersDataProvider>();
        return container;
    }
}
