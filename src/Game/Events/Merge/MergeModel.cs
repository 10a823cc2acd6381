using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeModel"/>
public sealed class MergeModel(ICardsDataProvider cards, IMergeRewards rewards, ICardsCollector collector) : IMergeModel
{
    private MergeState _state = new();

    public event Action? OnCardsMerged;

    public void Init(MergeState state) => _state = state;

    public MergeFieldState GetFieldState() => _state.MergeFieldState;

    public MergeCellState GetCellState(int x, int y) => _state.GetCellState(x, y);

    public IMergeTurnData MakeTurn(Int2 from, Int2 to)
    {
        var (source, target) = (_state.GetCellState(from), _state.GetCellState(to));
        if (source == target)
            return new CancelTurnData(IsSameCell: true);
        switch (target.Status)
        {
            case MergeCellStatus.Locked or MergeCellStatus.Unplayable:
                return new CancelTurnData(IsSameCell: false);
            case MergeCellStatus.Empty:
                target.Fill(source.CardData);
                source.Status = MergeCellStatus.Empty;
                return new MoveCardTurnData();
            case MergeCellStatus.Filled when source.CardData == target.CardData && !IsFinal(source.CardData):
                return Merge(source, target);
            case MergeCellStatus.Filled:
                (source.CardData, target.CardData) = (target.CardData, source.CardData);
                return new SwapCardsTurnData();
            default:
                Log.Exception(new InvalidOperationException("#MergeModel# Unknown Turn!"));
                return new CancelTurnData(IsSameCell: false);
        }
    }

    public bool TryGetAvailableMove(out (Int2 First, Int2 Second) move)
    {
        var seen = new Dictionary<CardData, Int2>();
        foreach (var (position, cell) in _state.MergeFieldState.Cells)
        {
            if (cell.Status != MergeCellStatus.Filled || IsFinal(cell.CardData))
                continue;
            if (seen.TryGetValue(cell.CardData, out var first))
            {
                move = (first, position);
                return true;
            }
            seen.Add(cell.CardData, position);
        }
        move = default;
        return false;
    }

    private bool IsFinal(CardData card) => cards.IsFinalLevel(card.Collection, card.Level);

    private MergeCardsTurnData Merge(MergeCellState source, MergeCellState target)
    {
        OnCardsMerged?.Invoke();
        var merged = source.CardData;
        var result = cards.GetGetMergeResultCardData(merged.Collection, merged.Level, out var isFinal);
        // The first best thing goes to its shelf, further ones stay on the table.
        var needFly = isFinal && !_state.MergeCollectionState.IsFinalCardInCollectionOpen(result.Collection);
        source.Status = MergeCellStatus.Empty;
        if (needFly)
            target.Status = MergeCellStatus.Empty;
        else
            target.Fill(result);
        var needReward = rewards.TryGetRewardByMergedCards(merged.Level, out var points);
        collector.CreateCard(result);
        if (isFinal)
            collector.OpenFinalCard(result.Collection);
        return new MergeCardsTurnData(result, points, rewards.CollectedPoints, isFinal, needFly, needReward);
    }
}
