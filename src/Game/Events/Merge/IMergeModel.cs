using Orvat.DeveVudodad.Match3.Impl.Core;
using R3;

namespace Orvat.DeveVudodad.Merge;

/// <summary>The rules of the table.</summary>
public interface IMergeModel
{
    /// <summary>Two are about to become one.</summary>
    event Action? OnCardsMerged;

    void Init(MergeState state);

    MergeFieldState GetFieldState();

    MergeCellState GetCellState(int x, int y);

    /// <summary>Puts down on one cell what lay on another.</summary>
    IMergeTurnData MakeTurn(Int2 from, Int2 to);

    /// <summary>Two things that could become one.</summary>
    bool TryGetAvailableMove(out (Int2 First, Int2 Second) move);
}

/// <summary>Cells to which something is on its way take nothing else.</summary>
public interface IMergeCellLocker
{
    bool IsCellLocked(object cell);

    void LockCell(object cell);

    void UnlockCell(object cell);

    void UnlockAllCells();
}

/// <summary>Whether the player may do something on the table, and what is under way there.</summary>
public interface IMergeDragAndInput
{
    bool IsInputEnabled { get; }

    bool IsAnyCardDragging { get; }

    /// <summary>Also while nothing may be done.</summary>
    ReadOnlyReactiveProperty<bool> IsMovingOrDragging { get; }

    /// <summary>Until it is disposed, the player can do nothing.</summary>
    IDisposable HoldInput();

    IDisposable BeginDrag();

    IDisposable BeginMove();

    /// <summary>For a new window: what the last one left is over.</summary>
    void Reset();
}

/// <summary>Barbara eats what lies in the way, and gives the last bite back until something else happens.</summary>
public interface IMergeTrash
{
    event Action<CardData>? OnCardRemoved;

    event Action<CardData>? OnCardReturned;

    bool HasCardToReturn { get; }

    void Init(MergeState state);

    RemoveCardTurnData RemoveCard(Int2 position);

    ReturnCardTurnData ReturnCard();

    void CancelReturnPossibility();
}

/// <summary>By this others find the running market.</summary>
public interface IMergeAction;
