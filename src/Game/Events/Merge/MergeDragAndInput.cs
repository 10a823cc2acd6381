using R3;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeDragAndInput"/>
public sealed class MergeDragAndInput : IMergeDragAndInput
{
    private readonly ReactiveProperty<bool> _isMovingOrDragging = new();
    private readonly HashSet<IDisposable> _holds = [];
    private readonly HashSet<IDisposable> _drags = [];
    private readonly HashSet<IDisposable> _moves = [];

    public bool IsInputEnabled => _holds.Count == 0;

    public bool IsAnyCardDragging => _drags.Count > 0;

    public ReadOnlyReactiveProperty<bool> IsMovingOrDragging => _isMovingOrDragging;

    public IDisposable HoldInput() => Begin(_holds);

    public IDisposable BeginDrag() => Begin(_drags);

    public IDisposable BeginMove() => Begin(_moves);

    public void Reset()
    {
        _holds.Clear();
        _drags.Clear();
        _moves.Clear();
        Publish();
    }

    private IDisposable Begin(HashSet<IDisposable> running)
    {
        IDisposable? stretch = null;
        stretch = Disposable.Create(() =>
        {
            running.Remove(stretch!);
            Publish();
        });
        running.Add(stretch);
        Publish();
        return stretch;
    }

    private void Publish() => _isMovingOrDragging.Value = _holds.Count + _drags.Count + _moves.Count > 0;
}
