using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Merge;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>A cell of the table takes what is dropped on it.</summary>
public sealed class MergeCellView : Component, IDrop, IPointerDown
{
    [Inject] private ICardsDataProvider _cardsDataProvider = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IMergeCellLocker _mergeCellLocker = null!;
    [Inject] private IMergeDragAndInput _mergeInput = null!;

    private MergeMoveController _mergeMoveController = null!;

    /// <summary>The player took up what lies here.</summary>
    public event Action<CardView>? OnCardBeginDrag;

    /// <summary>The player touched it, or what lies here.</summary>
    public event Action? OnCellClickEvent;

    public Int2 Position { get; private set; }

    /// <summary>What belongs here, also while it flies here.</summary>
    public CardView? CardView { get; private set; }

    /// <summary>Above the table, for what moves.</summary>
    public SceneObject DragCardContainer => _mergeMoveController.DragCardContainer;

    /// <summary>Something that comes takes no second one.</summary>
    public bool IsDropEnabled => _mergeInput.IsInputEnabled && !_mergeCellLocker.IsCellLocked(this);

    public void Initialize(Int2 position, MergeCellState state, MergeMoveController mergeMoveController)
    {
        (Position, _mergeMoveController) = (position, mergeMoveController);
        if (state.Status == MergeCellStatus.Filled)
            SpawnCard(state.CardData, SceneObject);
        SceneObject.SetActive(state.Status != MergeCellStatus.Unplayable);
    }

    public void OnPointerDown(PointerEvent what) => OnCellClickEvent?.Invoke();

    public void OnDrop(PointerEvent what)
    {
        if (what.DragTarget?.GetComponent<CardView>() is not { IsDragging: true, ParentCell: { } from } card || !IsDropEnabled)
            return;
        card.Take();
        _mergeMoveController.MakeTurn(from, this);
    }

    /// <summary>What is made elsewhere flies here afterwards.</summary>
    public CardView SpawnCard(CardData card, SceneObject parent)
    {
        var view = _instantiator.Create(_cardsDataProvider.GetCardViewTemplate(card.Collection, card.Level)!, parent).RequireComponent<CardView>();
        view.OnCardBeginDrag += dragged => dragged.ParentCell?.OnCardBeginDrag?.Invoke(dragged);
        view.OnCardClick += () => view.ParentCell?.OnCellClickEvent?.Invoke();
        AttachCard(view);
        return view;
    }

    public void AttachCard(CardView card)
    {
        CardView = card;
        card.ParentCell = this;
    }

    /// <summary>The thing is somebody else's from now on.</summary>
    public CardView ReleaseCard()
    {
        var card = CardView ?? throw new InvalidOperationException($"{this} is empty");
        CardView = null;
        return card;
    }

    /// <summary>Nothing else can be dropped here until the work is done, however it ends.</summary>
    public async Task WithLockAsync(Func<Task> work)
    {
        _mergeCellLocker.LockCell(this);
        try
        {
            await work();
        }
        finally
        {
            _mergeCellLocker.UnlockCell(this);
        }
    }
}
