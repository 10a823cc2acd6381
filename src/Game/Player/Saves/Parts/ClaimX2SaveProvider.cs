using Orvat.DeveVudodad.Ads;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public sealed class ClaimX2SaveProvider(ISaveStateProvider saveStateProvider) : IClaimX2SaveProvider
{
    public IClaimX2Save GetClaimX2Save() => saveStateProvider.ClaimX2Save;
}
