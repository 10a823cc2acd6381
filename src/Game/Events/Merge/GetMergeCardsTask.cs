using Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <summary>Counts the parcels that levels and rewards bring, but not those that everybody begins with, nor Barbara's.</summary>
public sealed class GetMergeCardsTask(DailyQuestTaskStart start, ITokens tokens) : BaseTask(start)
{
    public const string TaskName = "get_merge_cards";

    public override void Initialize() => tokens.OnTokenAmountChanged += OnTokenAmountChanged;

    public override void Dispose() => tokens.OnTokenAmountChanged -= OnTokenAmountChanged;

    private void OnTokenAmountChanged(int tokenId, int amount, string from)
    {
        if (tokenId == (int)TokenId.Merge && amount > 0 && from is not (MergeAction.MERGE_START or MergeTrash.MERGE_SHREDDER_TOKEN_FROM))
            AddProgress(amount);
    }
}
