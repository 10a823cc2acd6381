namespace Engine.UI;

/// <summary>Letters in a rectangle of a canvas.</summary>
public sealed class Text : Graphic, ILayoutElement
{
    private readonly TextLayout _layout = new();
    private readonly TextLayout _measured = new();
    private string _value = "";
    private TextStyle _style = TextStyle.Plain;
    private float _size = 32;
    private float _smallestSize = 12;
    private float _lineSpacing = 1;
    private bool _isAutoSized;
    private bool _isWrapped = true;
    private bool _hasTags = true;
    private bool _isBalanced = true;
    private TextAlignment _alignment;
    private int _visibleCharacters = int.MaxValue;
    private bool _isLaidOut;
    private int _atlasVersion;
    private Vector2 _laidOutFor;

    [Authored]
    public string Value
    {
        get => _value;
        set => Change(ref _value, value);
    }

    [Authored]
    public TextStyle Style
    {
        get => _style;
        set => Change(ref _style, value);
    }

    /// <summary>The letters' size in reference pixels; the largest one when the text sizes itself.</summary>
    [Authored]
    public float Size
    {
        get => _size;
        set => Change(ref _size, value);
    }

    /// <summary>How small an auto-sized text may become to fit its rectangle without tearing a word.</summary>
    [Authored]
    public float SmallestSize
    {
        get => _smallestSize;
        set => Change(ref _smallestSize, value);
    }

    [Authored]
    public bool IsAutoSized
    {
        get => _isAutoSized;
        set => Change(ref _isAutoSized, value);
    }

    [Authored]
    public bool IsWrapped
    {
        get => _isWrapped;
        set => Change(ref _isWrapped, value);
    }

    /// <summary>Off for names and whatever else players wrote: then all of it is shown as it stands.</summary>
    [Authored]
    public bool HasTags
    {
        get => _hasTags;
        set => Change(ref _hasTags, value);
    }

    /// <summary>Whether the lines of a short paragraph are made alike long. Off where somebody writes.</summary>
    [Authored]
    public bool IsBalanced
    {
        get => _isBalanced;
        set => Change(ref _isBalanced, value);
    }

    [Authored]
    public float LineSpacing
    {
        get => _lineSpacing;
        set => Change(ref _lineSpacing, value);
    }

    [Authored]
    public TextAlignment Alignment
    {
        get => _alignment;
        set
        {
            _alignment = value;
            MarkStale();
        }
    }

    /// <summary>How many characters are shown, counted after the tags were taken out.</summary>
    public int VisibleCharacters
    {
        get => _visibleCharacters;
        set
        {
            if (_visibleCharacters == value)
                return;
            _visibleCharacters = value;
            MarkStale();
        }
    }

    /// <summary>How many characters the text has without its tags.</summary>
    public int CharacterCount => Layout.Glyphs.Count;

    /// <summary>True between a change and the layout that follows from it.</summary>
    public bool HasPendingChange => !_isLaidOut;

    /// <summary>The size at which the letters stand, after automatic sizing.</summary>
    public float FittedSize { get; private set; }

    /// <summary>The text's lines and characters, laid out anew if anything changed.</summary>
    public TextLayout Layout
    {
        get
        {
            var room = Rect.Size;
            if (!_isLaidOut || (_laidOutFor != room && (_isWrapped || _isAutoSized)))
            {
                _isLaidOut = true;
                _laidOutFor = room;
                Arrange(room);
            }
            return _layout;
        }
    }

    public override Texture? Texture => GlyphAtlas.Texture;

    /// <summary>The room that the text takes on one line, or wrapped at a width.</summary>
    public Vector2 GetPreferredSize(float width = float.PositiveInfinity)
    {
        _measured.Arrange(_value, _style, _size, width, _lineSpacing, _hasTags, _isBalanced);
        return _measured.Size;
    }

    public LayoutSize GetLayoutSize(LayoutAxis axis) => axis == LayoutAxis.Horizontal
        ? new LayoutSize(-1, GetPreferredSize().X, -1)
        : new LayoutSize(-1, GetPreferredSize(_isWrapped ? Rect.Size.X : float.PositiveInfinity).Y, -1);

    protected override void OnWake()
    {
        base.OnWake();
        Material ??= TextMesher.Material;
    }

    protected override bool IsOutdated => _atlasVersion != GlyphAtlas.Version;

    protected override void Fill(Mesh mesh)
    {
        TextMesher.Fill(mesh, Layout, _style, _alignment, Rect.Rect, Color, _visibleCharacters);
        _atlasVersion = GlyphAtlas.Version;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isLaidOut = false;
        MarkStale();
        MarkLayout();
    }

    private void Arrange(Vector2 room)
    {
        FittedSize = _size;
        ArrangeAt(_size, room);
        if (!_isAutoSized || Fits(room))
            return;
        // Halving finds the largest whole size that fits.
        float fits = _smallestSize, tooLarge = _size;
        while (tooLarge - fits > 1)
        {
            var middle = MathF.Floor((fits + tooLarge) / 2);
            ArrangeAt(middle, room);
            if (Fits(room))
                fits = middle;
            else
                tooLarge = middle;
        }
        FittedSize = fits;
        ArrangeAt(fits, room);
    }

    private void ArrangeAt(float size, Vector2 room) =>
        _layout.Arrange(_value, _style, size, _isWrapped ? room.X : float.PositiveInfinity, _lineSpacing, _hasTags, _isBalanced);

    private bool Fits(Vector2 room) => _layout.Size.X <= room.X + 0.5f && _layout.Size.Y <= room.Y + 0.5f && !_layout.HasTornWord;
}
