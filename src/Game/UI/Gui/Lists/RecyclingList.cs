using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A long list in a scroll view, with rows of one height. Only what is in sight has objects, which go from row to row.</summary>
public sealed class RecyclingList : Component
{
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private ScrollView _scrollView = null!;
    [Authored] private RectTransform _rowTemplate = null!;
    [Authored] private float _spacing = 0;

    private readonly Dictionary<int, SceneObject> _rows = [];
    private readonly Stack<SceneObject> _spare = [];
    private Action<SceneObject, int> _fill = (_, _) => { };
    private int _count;
    private (float From, float To, float Seconds, float Passed)? _move;

    private RectTransform Content => _scrollView.Content!;

    private float SightHeight => (_scrollView.Viewport ?? (RectTransform)_scrollView.Transform).Size.Y;

    private float Step => _rowTemplate.SizeDelta.Y + _spacing;

    /// <summary>How far the list was pushed up.</summary>
    private float Passed
    {
        get => Content.AnchoredPosition.Y;
        set => Content.AnchoredPosition = Content.AnchoredPosition with { Y = value };
    }

    /// <param name="fill">Gives a row's object what it shows; the rows are counted from 0.</param>
    public void Show(int count, Action<SceneObject, int> fill)
    {
        (_count, _fill) = (count, fill);
        PutAside(_rows.Keys.ToArray());
        Content.SizeDelta = Content.SizeDelta with { Y = Math.Max(count * Step - _spacing, 0) };
        ShowRowsInSight();
    }

    /// <summary>Whether some of the row lies under the lower edge.</summary>
    public bool IsBelowSight(int index) => (index + 1) * Step - _spacing > Passed + SightHeight + 1;

    /// <summary>Brings a row into the middle.</summary>
    public void MoveTo(int index, float secondsForRow)
    {
        var highest = Math.Max(Content.SizeDelta.Y - SightHeight, 0);
        var target = Math.Clamp(index * Step - (SightHeight - Step) / 2, 0, highest);
        _scrollView.StopMoving();
        _move = (Passed, target, Math.Max(Math.Abs(target - Passed) / Step * secondsForRow, 0.01f), 0);
    }

    protected override void OnUpdate()
    {
        Move();
        ShowRowsInSight();
    }

    private void Move()
    {
        if (_move is not { } move)
            return;
        move.Passed = Math.Min(move.Passed + GameTime.Delta, move.Seconds);
        Passed = float.Lerp(move.From, move.To, Curve.EaseInOut.At(move.Passed / move.Seconds));
        // A finger takes over.
        _move = _scrollView.IsDragging || move.Passed >= move.Seconds ? null : move;
    }

    private void ShowRowsInSight()
    {
        var first = Math.Clamp((int)MathF.Floor(Passed / Step), 0, _count);
        var end = Math.Clamp((int)MathF.Ceiling((Passed + SightHeight) / Step), first, _count);
        PutAside([.. _rows.Keys.Where(index => index < first || index >= end)]);
        for (var index = first; index < end; index++)
        {
            if (_rows.ContainsKey(index))
                continue;
            var row = _spare.TryPop(out var spare) ? spare : _instantiator.Create(_rowTemplate.SceneObject, Content.SceneObject);
            row.SetActive(true);
            ((RectTransform)row.Transform).AnchoredPosition = new Vector2(0, -index * Step);
            _rows[index] = row;
            _fill(row, index);
        }
    }

    private void PutAside(int[] indexes)
    {
        foreach (var index in indexes)
        {
            _rows.Remove(index, out var row);
            row!.SetActive(false);
            _spare.Push(row);
        }
    }
}
