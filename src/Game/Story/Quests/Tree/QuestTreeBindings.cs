using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.HollinOfUsko.SyncData;

namespace Orvat.DeveVudodad.Quests;

public static class QuestTreeBindings
{
    /// <summary>
    /// Binds the order of the quests: that of the server's if the user has one. The save must have its final form, for quests that are gone are
    /// replaced in it at once.
    /// </summary>
    public static Container BindQuestTree(this Container container, ProtoQuestTree builtInTree)
    {
        container.BindAll<QuestTree>().ToMethod(services =>
            services.Resolve<StorageDataManager>().QuestTreeProtoData?.LoadSyncData() ?? builtInTree.LoadData());
        container.BindAll<RemovedQuestsFixer>().NonLazy();
        container.BindAll<QuestTreeModel>();
        return container;
    }
}
