using Orvat.Framework;
using Orvat.Framework.Cheats;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.DailyReward.Impl;

/// <summary>Brings testers to any day.</summary>
public sealed class DailyRewardCheats : BaseCheatsPartGeneric<IDailyReward>
{
    private const string CATEGORY_NAME = "Events/Daily Reward";
    private const string WINDOW_FROM = "cheat";

    [Inject] private ISaveStateProvider _saves = null!;
    [Inject] private IViewStack _viewStack = null!;

    private IDailyRewardSave Save => _saves.DailyRewardSave;

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Field<int>(CATEGORY_NAME, $"Set month rewards progress. Now: {Save.LastMonthReward}", days => Save.LastMonthReward = days),
        Field<int>(CATEGORY_NAME, $"Set week rewards progress. Now: {Save.LastWeekReward}", days => Save.LastWeekReward = days),
        Toggle(CATEGORY_NAME, "Need give month reward", () => Save.NeedGiveMonthReward, isNeeded => Save.NeedGiveMonthReward = isNeeded),
        Toggle(CATEGORY_NAME, "Need give week reward", () => Save.NeedGiveWeekReward, isNeeded => Save.NeedGiveWeekReward = isNeeded),
        Button(CATEGORY_NAME, "ShowWindow", ShowWindow),
    ];

    private void ShowWindow() =>
        _viewStack.ShowModalView(new ViewData(Module.WindowReference, LayersId.Main, new DataProvider(WINDOW_FROM)), hidePreviousView: false).Forget();
}
