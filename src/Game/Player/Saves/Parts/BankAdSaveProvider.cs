using Orvat.DeveVudodad.Ads;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public sealed class BankAdSaveProvider(ISaveStateProvider saveStateProvider) : IBankAdSaveProvider
{
    public IBankAdSave GetBankAdSave() => saveStateProvider.BankAdSave;
}
