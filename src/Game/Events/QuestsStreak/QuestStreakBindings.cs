using Orvat.DeveVudodad.QuestsStreak.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.QuestsStreak;

public static class QuestStreakBindings
{
    public static void BindQuestStreak(this Container container, IAssetReference<QuestStreakDataProvider> resources)
    {
        container.BindAsset(resources);
        container.BindAll<QuestStreakModule>().Later();
        container.BindCheatsPart<QuestStreakCheats>();
    }
}

public sealed class QuestStreakInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<QuestStreakDataProvider> _resources = new();

    public override void InstallBindings() => Container.BindQuestStreak(_resources);
}

public sealed class QuestStreakCheats : BaseCheatsPartGeneric<QuestStreakModule>
{
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button("Events/QuestStreak", "Reset rewards for active goals", () =>
        {
            if (Module.IsEnabled)
                Module.ResetRewardsForActiveGoals();
        }),
    ];
}
