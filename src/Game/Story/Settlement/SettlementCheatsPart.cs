using Orvat.Framework.Cheats;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Perks;

namespace Orvat.HollinOfUsko.Settlement.Impl;

public sealed class SettlementCheatsPart(IScenes scenes, IPerks perks) : BaseCheatsPartGeneric<SettlementModule>
{
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle("Settlement", "Show Building Id", () => Module.IsShowingBuildingIdEnabled.Value, isOn => Module.IsShowingBuildingIdEnabled.Value = isOn),
        Button("Settlement", "Reset Level Progress", () => Change(Module.ResetLevelProgress)),
        Button("Settlement", "Reset Settlement Progress", () => Change(Module.ResetSettlementProgress)),
        Button("Settlement", "Upgrade all buildings except one", () => Change(Module.UpgradeAllExceptOneCurrentLevelBuildings)),
        Button("Settlement", "Level Up", () => LevelUp().Forget()),
    ];

    private void Change(Action change)
    {
        change();
        scenes.ReloadCurrentScene().Forget();
    }

    private async Task LevelUp()
    {
        Module.IncreaseSettlementLevel();
        await scenes.ReloadCurrentScene();
        await perks.ShowCompletedPerksRewards();
    }
}
