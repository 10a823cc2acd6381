using Orvat.DeveVudodad.Ads;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public sealed class DailyAdChestSaveProvider(ISaveStateProvider saveStateProvider) : IDailyAdChestSaveProvider
{
    public IDailyAdChestSave GetDailyAdChestSave() => saveStateProvider.DailyAdChestSave;
}
