using System.Text;

namespace Engine.UI;

/// <summary>A line that the player writes, or a letter. While it is selected it has the keys to itself, so that typing sets off nothing else.</summary>
public sealed class TextField : Control, IPointerClick, IDragPrepare, IDrag, IScroll, IUpdateSelected
{
    private const double BlinkSeconds = 0.53;

    /// <summary>What is written in should not move under the finger.</summary>
    private static readonly ControlFeel Still = new() { PressedScale = 1, HoveredScale = 1, SelectedScale = 1, PressedTint = Color.White };

    private readonly TextEdit _edit = new();
    private string _value = "";
    private string _valueBefore = "";
    private readonly List<Graphic> _markings = [];
    private double _caretMoved;
    private Vector2 _scrolled;

    /// <summary>The wheel has led away from the caret, which is followed again once it moves.</summary>
    private bool _isReadingElsewhere;
    private bool _isMarkedByPress;

    public event Action? Selected;

    /// <summary>Told after each change, whoever made it.</summary>
    public event Action<string>? Changed;

    /// <summary>
    /// Told when the player is done: after Escape, which takes back a line but not a letter, after Enter in a line, or when something else is pressed.
    /// </summary>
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

    /// <summary>Pressed by Enter once the line is done, as the player would next.</summary>
    [Authored]
    public Button? EnterButton { get; set; }

    /// <summary>Whether a letter is written: Enter begins a new line.</summary>
    [Authored]
    public bool HasLines { get; set; }

    /// <summary>Whether the text can only be marked and copied.</summary>
    [Authored]
    public bool IsReadOnly { get; set; }

    /// <summary>Whether the press that selects the field marks all of it, so that typing begins anew.</summary>
    [Authored]
    public bool MarksAllAtFirst { get; set; }

    /// <summary>Asked about each character that the player types or pastes.</summary>
    public Func<Rune, bool>? Filter { get; set; }

    /// <summary>The text from the left, that of a letter from the top; its parent is what it is seen through.</summary>
    [Authored]
    public Text? Label { get; set; }

    /// <summary>Seen while nothing is written.</summary>
    [Authored]
    public Graphic? Placeholder { get; set; }

    /// <summary>Stands beside the label, held by the left edge of the same parent, for a letter by its upper corner, as does <see cref="Marking"/>.</summary>
    [Authored]
    public Graphic? Caret { get; set; }

    [Authored]
    public Graphic? Marking { get; set; }

    public void SetWithoutNotice(string value)
    {
        _value = value;
        _edit.Reset(value);
        _scrolled = default;
        Show();
    }

    public override void OnSelect(UIEvent what)
    {
        base.OnSelect(what);
        _valueBefore = _value;
        MoveCaret(_value.Length, marks: false);
        Selected?.Invoke();
    }

    public override void OnDeselect(UIEvent what)
    {
        base.OnDeselect(what);
        (_scrolled, _isReadingElsewhere) = (default, false);
        Show();
        Ended?.Invoke(_value);
    }

    public override void OnPointerDown(PointerEvent what)
    {
        // Whoever comes to the field is led to its end, but whoever presses a word means that one.
        var (wasSelected, place, scrolled) = (IsSelected, PlaceAt(what.Position), _scrolled);
        base.OnPointerDown(what);
        if (what.Button != MouseButton.Left || !IsSelected)
            return;
        _scrolled = scrolled;
        _isMarkedByPress = MarksAllAtFirst && !wasSelected;
        if (_isMarkedByPress)
            Mark(0, _value.Length);
        else
            MoveCaret(place, marks: IsShiftHeld);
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

    /// <summary>Turns a letter that is longer than its field. At its ends the wheel is for what lies around.</summary>
    public void OnScroll(PointerEvent what)
    {
        const int linesOfNotch = 2;
        var hidden = HasLines && HasPlaces ? Math.Max(0, (LastLine + 1) * Places.LineHeight - Room.Y) : 0;
        var scrolled = Math.Clamp(_scrolled.Y - what.Scroll.Y * linesOfNotch * (HasPlaces ? Places.LineHeight : 0), 0, hidden);
        if (scrolled == _scrolled.Y)
        {
            Events.SendUp(SceneObject.Parent, what, static (IScroll handler, PointerEvent turned) => handler.OnScroll(turned));
            return;
        }
        _scrolled.Y = scrolled;
        _isReadingElsewhere = true;
        Show();
    }

    void IUpdateSelected.OnUpdateSelected(UIEvent what)
    {
        if (!IsInteractable || LeavesByKeys())
            return;
        MoveByKeys();
        if (IsCommandHeld)
            CopyAndPaste();
        if (IsReadOnly)
            return;
        EraseByKeys();
        Write(Input.TypedText);
        var isTakenBack = Input.WentDown(Key.Escape);
        var isEntered = Input.WentDown(Key.Enter) || Input.WentDown(Key.KeypadEnter);
        if (isEntered && HasLines)
            Write("\n");
        // What can't be taken yet needs more letters.
        var isDone = isTakenBack || (isEntered && !HasLines && EnterButton is not { IsInteractable: false });
        // Where there is nothing to take back the key means what lies around, such as the window.
        if (!isTakenBack || _value != _valueBefore)
            Input.TakeKeys();
        Show();
        if (isTakenBack && !HasLines)
            Value = _valueBefore;
        if (isDone && EventSystem.Current is { } events)
            events.Selected = null;
        if (isEntered && !HasLines && EnterButton is { IsInteractable: true })
            EnterButton.Click();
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

    /// <summary>Up and down lead to the ends of a line, and from there to what lies around.</summary>
    private bool LeavesByKeys()
    {
        var up = Input.WentDown(Key.Up);
        if (HasLines || IsShiftHeld || up == Input.WentDown(Key.Down) || _edit.Caret != (up ? 0 : _value.Length))
            return false;
        var move = new MoveEvent { Direction = up ? Vector2.UnitY : -Vector2.UnitY };
        OnMove(move);
        if (move.IsUsed)
            Input.TakeKeys();
        return move.IsUsed;
    }

    private void MoveByKeys()
    {
        var marks = IsShiftHeld;
        var letsGo = !marks && _edit.Start < _edit.End;
        if (Input.Strikes(Key.Left))
            MoveCaret(IsCommandHeld ? _edit.WordStart(_edit.Caret) : letsGo ? _edit.Start : _edit.Previous(_edit.Caret), marks);
        if (Input.Strikes(Key.Right))
            MoveCaret(IsCommandHeld ? _edit.WordEnd(_edit.Caret) : letsGo ? _edit.End : _edit.Next(_edit.Caret), marks);
        if (Input.WentDown(Key.Home))
            MoveCaret(HasPlaces && !IsCommandHeld ? Places.StartOf(Places.LineOf(_edit.Caret)) : 0, marks);
        if (Input.WentDown(Key.End))
            MoveCaret(HasPlaces && !IsCommandHeld ? Places.EndOf(Places.LineOf(_edit.Caret)) : _value.Length, marks);
        if (Input.Strikes(Key.Up))
            MoveCaret(HasPlaces && Places.LineOf(_edit.Caret) is > 0 and var line ? Places.At(Places.XOf(_edit.Caret), line - 1) : 0, marks);
        if (Input.Strikes(Key.Down))
            MoveCaret(HasPlaces && Places.LineOf(_edit.Caret) < LastLine ? Places.At(Places.XOf(_edit.Caret), Places.LineOf(_edit.Caret) + 1) : _value.Length, marks);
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
        OnCaretMoved();
        if (_value == _edit.Value)
            return;
        _value = _edit.Value;
        Show();
        Changed?.Invoke(_value);
    }

    private bool Accepts(Rune rune)
    {
        if (HasLines && rune.Value == '\n')
            return true;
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
        OnCaretMoved();
        Show();
    }

    private void OnCaretMoved()
    {
        _caretMoved = GameTime.Unscaled.Now;
        _isReadingElsewhere = false;
    }

    private void Mark(int from, int to)
    {
        _edit.Mark(from, to);
        Show();
    }

    private bool HasPlaces => Label.Exists();

    private TextPlaces Places => field ??= new TextPlaces(Label!, _edit.Next);

    /// <summary>What the text is seen through.</summary>
    private Vector2 Room => ((RectTransform)Label!.Rect.Parent!).Size;

    private int LastLine => Places.LineOf(_value.Length);

    /// <summary>The place between two characters that lies nearest to a point of the screen.</summary>
    private int PlaceAt(Vector2 point)
    {
        if (!HasPlaces || Label!.Canvas is not { } canvas)
            return _value.Length;
        var box = Label.Rect.Rect;
        var at = Label.Rect.ToLocal(canvas.ScreenToWorld(point));
        return Places.At(at.X - box.X, HasLines ? Math.Clamp((int)((box.Max.Y - at.Y) / Places.LineHeight), 0, LastLine) : 0);
    }

    private void Show()
    {
        if (!IsAwake || !Label.Exists())
            return;
        (Label.HasTags, Label.IsWrapped, Label.IsBalanced, Label.Value) = (false, HasLines, false, _value);
        if (Placeholder.Exists())
            Placeholder.Enabled = _value.Length == 0;
        // What is higher than its rectangle would be gone with it when it scrolls.
        if (HasLines)
            Label.Rect.SizeDelta = Label.Rect.SizeDelta with { Y = (LastLine + 1) * Places.LineHeight };
        var caret = PointOf(_edit.Caret);
        if (IsSelected && !_isReadingElsewhere)
            ScrollTo(caret);
        Place(Label, default);
        if (Caret.Exists())
        {
            var blinks = (int)((GameTime.Unscaled.Now - _caretMoved) / BlinkSeconds) % 2 == 1;
            Caret.Enabled = IsSelected && !IsReadOnly && !blinks;
            Place(Caret, caret);
        }
        if (Marking.Exists())
            ShowMarking(Marking);
    }

    /// <summary>One for each line.</summary>
    private void ShowMarking(Graphic first)
    {
        var (firstLine, lastLine) = (Places.LineOf(_edit.Start), Places.LineOf(_edit.End));
        if (_markings.Count == 0)
            _markings.Add(first);
        while (_markings.Count <= lastLine - firstLine)
            _markings.Add(first.SceneObject.Create(first.SceneObject.Parent).RequireComponent<Graphic>());
        for (var i = 0; i < _markings.Count; i++)
        {
            var line = firstLine + i;
            _markings[i].Enabled = IsSelected && _edit.Start < _edit.End && line <= lastLine;
            if (!_markings[i].Enabled)
                continue;
            var start = line == firstLine ? Places.XOf(_edit.Start) : 0;
            var end = Places.XOf(line == lastLine ? _edit.End : Places.EndOf(line));
            Place(_markings[i], new Vector2(Math.Min(start, end), line * Places.LineHeight));
            _markings[i].Rect.SizeDelta = _markings[i].Rect.SizeDelta with { X = Math.Abs(end - start) };
        }
    }

    /// <summary>From the text's upper left corner, to the right and down.</summary>
    private Vector2 PointOf(int place) => new(Places.XOf(place), HasLines ? Places.LineOf(place) * Places.LineHeight : 0);

    private void Place(Graphic graphic, Vector2 point) => graphic.Rect.AnchoredPosition = HasLines
        ? new Vector2(point.X, _scrolled.Y - point.Y)
        : graphic.Rect.AnchoredPosition with { X = point.X - _scrolled.X };

    /// <summary>Keeps the caret in sight, and no room free at the end of a long text.</summary>
    private void ScrollTo(Vector2 caret)
    {
        if (HasLines)
            _scrolled.Y = Follow(_scrolled.Y, caret.Y, Room.Y - Places.LineHeight, LastLine * Places.LineHeight);
        else
            _scrolled.X = Follow(_scrolled.X, caret.X, Room.X - (Caret.OrNone()?.Rect.Size.X ?? 0), Places.XOf(_value.Length));
    }

    private static float Follow(float scrolled, float caret, float room, float end) =>
        Math.Clamp(Math.Clamp(scrolled, caret - Math.Max(0, room), caret), 0, Math.Max(0, end - room));
}
