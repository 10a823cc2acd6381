using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class RewardData
{
    public RewardData(TokenAmountById reward) : this()
    {
        TokenId = reward.TokenId;
        Amount = reward.Amount;
    }
}
