using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeTrash"/>
public sealed class MergeTrash(ITokens tokens) : IMergeTrash
{
    public const string MERGE_SHREDDER_TOKEN_FROM = "merge_shredder";

    private MergeState _state = new();
    private ReturnCardTurnData? _lastRemoved;

    public event Action<CardData>? OnCardRemoved;

    public event Action<CardData>? OnCardReturned;

    public bool HasCardToReturn => _lastRemoved is not null;

    public void Init(MergeState state) => (_state, _lastRemoved) = (state, null);

    public RemoveCardTurnData RemoveCard(Int2 position)
    {
        var cell = _state.GetCellState(position);
        var paid = _state.GetTokensCountByRemovedCard(cell.CardData.Level);
        if (paid > 0)
            Pay(paid);
        cell.Status = MergeCellStatus.Empty;
        _lastRemoved = new ReturnCardTurnData(position, cell.CardData);
        OnCardRemoved?.Invoke(cell.CardData);
        return new RemoveCardTurnData(paid);
    }

    public ReturnCardTurnData ReturnCard()
    {
        var returned = _lastRemoved ?? throw new InvalidOperationException("There is nothing to return");
        _lastRemoved = null;
        var paid = _state.GetTokensCountByRemovedCard(returned.Card.Level);
        if (paid > 0)
            Pay(-paid);
        _state.GetCellState(returned.Position).Fill(returned.Card);
        OnCardReturned?.Invoke(returned.Card);
        return returned;
    }

    public void CancelReturnPossibility() => _lastRemoved = null;

    private void Pay(int amount) => tokens.CarryOut(
        tokens.CreateTransaction((int)TokenId.Merge, amount, MERGE_SHREDDER_TOKEN_FROM), new DataProvider(new MergeTokensFromTrashMarker()));
}

/// <summary>Tells the counter of parcels that they come from Barbara, or go back to her.</summary>
public sealed class MergeTokensFromTrashMarker;
