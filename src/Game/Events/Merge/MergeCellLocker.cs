namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeCellLocker"/>
public sealed class MergeCellLocker : IMergeCellLocker
{
    private readonly HashSet<object> _locked = [];

    public bool IsCellLocked(object cell) => _locked.Contains(cell);

    public void LockCell(object cell) => _locked.Add(cell);

    public void UnlockCell(object cell) => _locked.Remove(cell);

    public void UnlockAllCells() => _locked.Clear();
}
