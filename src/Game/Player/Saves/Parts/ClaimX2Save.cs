using Orvat.DeveVudodad.Ads;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class ClaimX2Save : IClaimX2Save;
