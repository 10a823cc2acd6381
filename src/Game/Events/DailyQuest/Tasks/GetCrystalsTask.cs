using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

public sealed class GetCrystalsTask(DailyQuestTaskStart start, ITokens tokens) : BaseTask(start)
{
    public const string TaskName = "get_crystals";

    public override void Initialize() => tokens.OnTokenAmountChanged += OnTokenAmountChanged;

    public override void Dispose() => tokens.OnTokenAmountChanged -= OnTokenAmountChanged;

    private void OnTokenAmountChanged(int tokenId, int amount, string from)
    {
        if (tokenId == (int)TokenId.Crystal)
            AddProgress(amount);
    }
}
