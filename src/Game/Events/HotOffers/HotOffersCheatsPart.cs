using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <summary>Shows testers offers for those who lost a level often, or have nothing.</summary>
public sealed class HotOffersCheatsPart(IMatch3Module match3Module, ISaveStateProvider saveStateProvider) : BaseCheatsPartGeneric<HotOffersModule>
{
    private const string Category = "Events/HotOffers";
    private const string Condition = $"{Category}/Set extra moves fails condition";
    private const string Fails = $"{Category}/Add fails to current level";

    private static readonly int[] Counts = [1, 2, 5, 10];

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        .. Counts.Select(count => Button(Condition, $"{count}", () => Module.SetOverridenFailedM3LevelsForShowingExtraMovesHotOffer(count))),
        Button(Condition, "Default", () => Module.SetOverridenFailedM3LevelsForShowingExtraMovesHotOffer(null)),
        .. Counts.Select(count => Button(Fails, $"{count}", () => saveStateProvider.GameProgressSave.ModifyFailsCountByLevelName(match3Module.CurrentLevelId ?? "", count))),
        Toggle(Category, "Disable price conditions for all hot offers", () => Module.IsPriceConditionsDisabled, isOn => Module.IsPriceConditionsDisabled = isOn),
    ];
}
