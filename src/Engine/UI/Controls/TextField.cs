using System.Text;

namespace Engine.UI;

/// <summary>A line that the player writes. While it is selected it has the keys to itself, so that typing sets off nothing else.</summary>
public sealed class TextField : Control, IPointerClick, IDragPrepare, IDrag, IUpdateSelected
{
    private const double BlinkSeconds = 0.53;

    /// <summary>What is written in should not move under the finger.</summary>
    private static readonly ControlFeel Still = new() { PressedScale = 1, HoveredScale = 1, SelectedScale = 1, PressedTint = Color.White };

    private readonly TextEdit _edit = new();
    private string _value = "";
    private string _valueBefore = "";
    private double _caretMoved;
    private float _scrolled;
    private bool _isMarkedByPress;

    public event Action? Selected;

    /// <summary>Told after each change, whoever made it.</summary>
    public event Action<string>? Changed;

    /// <summary>Told when the player is done: after Enter, after Escape, which takes back what was written, or when something else is pressed.</summary>
    public event Action<string>? Ended;

    [Authored]
    public string Value
    {
        get => _value;
        set
        {
            if (_value == value)
                return;
            SetWithoutNotice(value);
            if (IsAwake)
                Changed?.Invoke(value);
        }
    }

    [Authored]
    public TextFieldKind Kind { get; set; }

    /// <summary>How long the text may grow; 0 for no limit.</summary>
    [Authored]
    public int MaxLength { get; set; }

    /// <summary>Whether the text can only be marked and copied.</summary>
    [Authored]
    public bool IsReadOnly { get; set; }

    /// <summary>Whether the press that selects the field marks all of it, so that typing begins anew.</summary>
    [Authored]
    public bool MarksAllAtFirst { get; set; }

    /// <summary>Asked about each character that the player types or pastes.</summary>
    public Func<Rune, bool>? Filter { get; set; }

    /// <summary>The text on one line from the left; its parent is what it is seen through.</summary>
    [Authored]
    public Text? Label { get; set; }

    /// <summary>Seen while nothing is written.</summary>
    [Authored]
    public Graphic? Placeholder { get; set; }

    /// <summary>Stands beside the label, held by the left edge of the same parent, as does <see cref="Marking"/>.</summary>
    [Authored]
    public Graphic? Caret { get; set; }

    [Authored]
    public Graphic? Marking { get; set; }

    public void SetWithoutNotice(string value)
    {
        _value = value;
        _edit.Reset(value);
        Show();
    }

    public override void OnSelect(UIEvent what)
    {
        base.OnSelect(what);
        _valueBefore = _value;
        _edit.MoveTo(_value.Length, marks: false);
        Show();
        Selected?.Invoke();
    }

    public override void OnDeselect(UIEvent what)
    {
        base.OnDeselect(what);
        _scrolled = 0;
        Show();
        Ended?.Invoke(_value);
    }

    public override void OnPointerDown(PointerEvent what)
    {
        var wasSelected = IsSelected;
        base.OnPointerDown(what);
        if (what.Button != MouseButton.Left || !IsSelected)
            return;
        _isMarkedByPress = MarksAllAtFirst && !wasSelected;
        if (_isMarkedByPress)
            Mark(0, _value.Length);
        else
            MoveCaret(PlaceAt(what.Position), marks: IsShiftHeld);
    }

    public void OnPointerClick(PointerEvent what)
    {
        if (what.Button == MouseButton.Left && what.ClickCount == 2 && IsSelected)
            Mark(_edit.WordStart(_edit.Caret), _edit.WordEnd(_edit.Caret));
    }

    public void OnDragPrepare(PointerEvent what) => what.UsesDragThreshold = false;

    public void OnDrag(PointerEvent what)
    {
        if (what.Button == MouseButton.Left && IsSelected && !_isMarkedByPress)
            MoveCaret(PlaceAt(what.Position), marks: true);
    }

    void IUpdateSelected.OnUpdateSelected(UIEvent what)
    {
        if (!IsInteractable)
            return;
        MoveByKeys();
        if (IsCommandHeld)
            CopyAndPaste();
        if (IsReadOnly)
            return;
        EraseByKeys();
        Write(Input.TypedText);
        var isTakenBack = Input.WentDown(Key.Escape);
        var isDone = isTakenBack || Input.WentDown(Key.Enter) || Input.WentDown(Key.KeypadEnter);
        Input.TakeKeys();
        Show();
        if (isTakenBack)
            Value = _valueBefore;
        if (isDone && EventSystem.Current is { } events)
            events.Selected = null;
    }

    protected override void OnWake()
    {
        Feel ??= Still;
        Show();
    }

    protected override void OnDisable()
    {
        if (IsSelected && EventSystem.Current is { } events && events.Selected == SceneObject)
            events.Selected = null;
        // What is switched off hears of no event.
        if (IsSelected)
            OnDeselect(new UIEvent());
        base.OnDisable();
    }

    private static bool IsShiftHeld => Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift);

    private static bool IsCommandHeld =>
        Input.IsHeld(Key.LeftControl) || Input.IsHeld(Key.RightControl) || Input.IsHeld(Key.LeftSuper) || Input.IsHeld(Key.RightSuper);

    private void MoveByKeys()
    {
        var marks = IsShiftHeld;
        var letsGo = !marks && _edit.Start < _edit.End;
        if (Input.Strikes(Key.Left))
            MoveCaret(IsCommandHeld ? _edit.WordStart(_edit.Caret) : letsGo ? _edit.Start : _edit.Previous(_edit.Caret), marks);
        if (Input.Strikes(Key.Right))
            MoveCaret(IsCommandHeld ? _edit.WordEnd(_edit.Caret) : letsGo ? _edit.End : _edit.Next(_edit.Caret), marks);
        if (Input.WentDown(Key.Home) || Input.WentDown(Key.Up))
            MoveCaret(0, marks);
        if (Input.WentDown(Key.End) || Input.WentDown(Key.Down))
            MoveCaret(_value.Length, marks);
    }

    private void CopyAndPaste()
    {
        if (Input.WentDown(Key.A))
            Mark(0, _value.Length);
        var cuts = Input.WentDown(Key.X) && !IsReadOnly;
        if ((cuts || Input.WentDown(Key.C)) && _edit.Marked.Length > 0)
            Device.Clipboard = _edit.Marked;
        if (cuts && _edit.Marked.Length > 0)
            Write(static edit => edit.Insert(""));
        if (Input.Strikes(Key.V) && !IsReadOnly)
            Write(Device.Clipboard);
    }

    private void EraseByKeys()
    {
        if (Input.Strikes(Key.Backspace))
            Write(edit => edit.EraseTo(IsCommandHeld ? edit.WordStart(edit.Caret) : edit.Previous(edit.Caret)));
        if (Input.Strikes(Key.Delete))
            Write(edit => edit.EraseTo(IsCommandHeld ? edit.WordEnd(edit.Caret) : edit.Next(edit.Caret)));
    }

    private void Write(string text)
    {
        if (text.Length == 0)
            return;
        Write(edit =>
        {
            foreach (var rune in text.EnumerateRunes())
            {
                var length = edit.Value.Length - edit.Marked.Length + rune.Utf16SequenceLength;
                if (Accepts(rune) && (MaxLength <= 0 || length <= MaxLength))
                    edit.Insert(rune.ToString());
            }
        });
    }

    private void Write(Action<TextEdit> change)
    {
        change(_edit);
        _caretMoved = GameTime.Unscaled.Now;
        if (_value == _edit.Value)
            return;
        _value = _edit.Value;
        Show();
        Changed?.Invoke(_value);
    }

    private bool Accepts(Rune rune)
    {
        if (Rune.IsControl(rune) || Filter?.Invoke(rune) == false)
            return false;
        if (Kind == TextFieldKind.Anything || rune.Value is >= '0' and <= '9')
            return true;
        var others = _edit.Value.Remove(_edit.Start, _edit.Marked.Length);
        return rune.Value == '-'
            ? _edit.Start == 0 && !others.Contains('-')
            : Kind == TextFieldKind.Number && rune.Value is '.' or ',' && others.AsSpan().IndexOfAny('.', ',') < 0;
    }

    private void MoveCaret(int place, bool marks)
    {
        _edit.MoveTo(place, marks);
        _caretMoved = GameTime.Unscaled.Now;
        Show();
    }

    private void Mark(int from, int to)
    {
        _edit.Mark(from, to);
        Show();
    }

    /// <summary>The place between two characters that lies nearest to a point of the screen.</summary>
    private int PlaceAt(Vector2 point)
    {
        if (!Label.Exists() || Label.Canvas is not { } canvas)
            return _value.Length;
        var x = Label.Rect.ToLocal(canvas.ScreenToWorld(point)).X - Label.Rect.Rect.X;
        var place = 0;
        while (place < _value.Length && (XOf(place) + XOf(_edit.Next(place))) / 2 < x)
            place = _edit.Next(place);
        return place;
    }

    /// <summary>How far from the label's left edge a place of the text lies.</summary>
    private float XOf(int place)
    {
        var glyphs = Label!.Layout.Glyphs;
        var before = 0;
        foreach (var _ in _value.AsSpan(0, place).EnumerateRunes())
            before++;
        return before == 0 || glyphs.Count == 0 ? 0 : glyphs[Math.Min(before, glyphs.Count) - 1] is var last ? last.X + last.Advance : 0;
    }

    private void Show()
    {
        if (!IsAwake || !Label.Exists())
            return;
        (Label.HasTags, Label.IsWrapped, Label.Value) = (false, false, _value);
        if (Placeholder.Exists())
            Placeholder.Enabled = _value.Length == 0;
        var caret = XOf(_edit.Caret);
        if (IsSelected)
            ScrollTo(caret);
        Label.Rect.AnchoredPosition = Label.Rect.AnchoredPosition with { X = -_scrolled };
        if (Caret.Exists())
        {
            var blinks = (int)((GameTime.Unscaled.Now - _caretMoved) / BlinkSeconds) % 2 == 1;
            Caret.Enabled = IsSelected && !IsReadOnly && !blinks;
            Caret.Rect.AnchoredPosition = Caret.Rect.AnchoredPosition with { X = caret - _scrolled };
        }
        if (Marking.Exists())
        {
            var start = XOf(_edit.Start);
            Marking.Enabled = IsSelected && _edit.Start < _edit.End;
            Marking.Rect.AnchoredPosition = Marking.Rect.AnchoredPosition with { X = start - _scrolled };
            Marking.Rect.SizeDelta = Marking.Rect.SizeDelta with { X = XOf(_edit.End) - start };
        }
    }

    /// <summary>Keeps the caret in sight, and no room free at the end of a long text.</summary>
    private void ScrollTo(float caret)
    {
        var room = ((RectTransform)Label!.Rect.Parent!).Size.X - (Caret.OrNone()?.Rect.Size.X ?? 0);
        _scrolled = Math.Clamp(_scrolled, caret - room, caret);
        _scrolled = Math.Clamp(_scrolled, 0, Math.Max(0, XOf(_value.Length) - room));
    }
}
