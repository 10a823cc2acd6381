using Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <summary>Counts the parcels that levels and rewards bring, but not those that everybody begins with, nor Barbara's.</summary>
public sealed class GetMergeCardsTask(DailyQuestTaskStart start, ITokens tokens, IMergeModel table, IMergeCollection shelves, ICardsDataProvider cards) : BaseTask(start)
{
    public const string TaskName = "get_merge_cards";

    /// <summary>With the last shelf the market ends. At least so many parcels are missing until then.</summary>
    public override int Room => cards.GetAllCollections().Where(shelf => !shelves.IsCollectionCompleted(shelf)).Sum(CountMissingParcels)
        - tokens.GetTokenById((int)TokenId.Merge)!.Amount.CurrentValue;

    public override void Initialize() => tokens.OnTokenAmountChanged += OnTokenAmountChanged;

    public override void Dispose() => tokens.OnTokenAmountChanged -= OnTokenAmountChanged;

    /// <summary>Two things make one of the next level, so each is worth twice as many parcels.</summary>
    private int CountMissingParcels(int shelf)
    {
        var things = table.GetFieldState().Cells.Where(place => place.Cell.Status == MergeCellStatus.Filled && place.Cell.CardData.Collection == shelf);
        return Math.Max(0, (1 << cards.CardsInCollectionCount(shelf) - 1) - things.Sum(place => 1 << place.Cell.CardData.Level));
    }

    private void OnTokenAmountChanged(int tokenId, int amount, string from)
    {
        if (tokenId == (int)TokenId.Merge && amount > 0 && from is not (MergeAction.MERGE_START or MergeTrash.MERGE_SHREDDER_TOKEN_FROM))
            AddProgress(amount);
    }
}
