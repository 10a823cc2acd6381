using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Merge;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>The table, whose cells are made as the season has them.</summary>
public sealed class MergeFieldView : Component
{
    [Inject] private IMergeModel _mergeModel = null!;
    [Inject] private IMergeDragAndInput _mergeInput = null!;
    [Inject] private IMergeCellLocker _mergeCellLocker = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private MergeMoveController _mergeMoveController = null!;
    [Authored] private MergeCellView _cellTemplate = null!;

    /// <summary>Lays out its children row by row.</summary>
    [Authored] private SceneObject _container = null!;

    private readonly Dictionary<Int2, MergeCellView> _cells = [];

    /// <summary>The player does something else than before.</summary>
    public event Action? OnBeginAnyActivity;

    /// <summary>The player touched a cell, or what lies there.</summary>
    public event Action? OnMakeCellClick;

    public MergeCellView GetCell(Int2 position) => _cells[position];

    /// <summary>Whoever adds a card tells of it.</summary>
    public void BeginActivity() => OnBeginAnyActivity?.Invoke();

    protected override void OnWake()
    {
        // What an earlier window left behind is over.
        _mergeInput.Reset();
        _mergeCellLocker.UnlockAllCells();
        foreach (var (position, state) in _mergeModel.GetFieldState().Cells.OrderBy(entry => entry.Position.y).ThenBy(entry => entry.Position.x))
        {
            var cell = _instantiator.Create(_cellTemplate, _container);
            cell.Initialize(position, state, _mergeMoveController);
            cell.OnCardBeginDrag += _ => BeginActivity();
            cell.OnCellClickEvent += () => OnMakeCellClick?.Invoke();
            _cells.Add(position, cell);
        }
    }

    protected override void OnEnable()
    {
        ApplicationEvents.FocusChanged += OnFocusChanged;
        ApplicationEvents.PauseChanged += OnPauseChanged;
    }

    protected override void OnDisable()
    {
        ApplicationEvents.FocusChanged -= OnFocusChanged;
        ApplicationEvents.PauseChanged -= OnPauseChanged;
    }

    private void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus)
            InterruptDrag();
    }

    private void OnPauseChanged(bool isPaused)
    {
        if (isPaused)
            InterruptDrag();
    }

    private void InterruptDrag()
    {
        foreach (var cell in _cells.Values)
            cell.CardView?.ForceInterruptInteraction();
    }
}
