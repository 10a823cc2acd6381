using Orvat.DeveVudodad.Tokens;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class TokenSave : ITokenSavesPart
{
    public IDictionary<int, int> AmountsByTokenId => AmountsTokens;

    public IDictionary<int, long> TimersByTokenId => TimesTokens;

    public IDictionary<int, int> MaxValuesByTokenId => TokensMaxValues;
}
