namespace Engine.UI;

/// <summary>A picture, or without a sprite a plain rectangle of its colour.</summary>
public sealed class Image : Graphic, ILayoutElement
{
    private Sprite? _sprite;
    private ImageType _type;
    private FillMethod _fillMethod;
    private float _fillAmount = 1;
    private bool _isFillReversed;
    private bool _keepsAspect;
    private float _borderScale = 1;
    private Vector2 _tileShift;

    [Authored]
    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value)
                return;
            _sprite = value;
            MarkStale();
            MarkLayout();
        }
    }

    [Authored]
    public ImageType Type
    {
        get => _type;
        set => Change(ref _type, value);
    }

    [Authored]
    public FillMethod FillMethod
    {
        get => _fillMethod;
        set => Change(ref _fillMethod, value);
    }

    /// <summary>The share of the image that is shown, where it has a <see cref="FillMethod"/>.</summary>
    [Authored]
    public float FillAmount
    {
        get => _fillAmount;
        set => Change(ref _fillAmount, Math.Clamp(value, 0, 1));
    }

    [Authored]
    public bool IsFillReversed
    {
        get => _isFillReversed;
        set => Change(ref _isFillReversed, value);
    }

    /// <summary>Shows the sprite in its own proportions, as large as fits the rectangle.</summary>
    [Authored]
    public bool KeepsAspect
    {
        get => _keepsAspect;
        set => Change(ref _keepsAspect, value);
    }

    /// <summary>How large the sprite's border and tiles stand, where the image is sliced or tiled.</summary>
    [Authored]
    public float BorderScale
    {
        get => _borderScale;
        set => Change(ref _borderScale, value);
    }

    /// <summary>By how many tiles a tiled image begins later, so that it seems to pass by without an end.</summary>
    [Authored]
    public Vector2 TileShift
    {
        get => _tileShift;
        set => Change(ref _tileShift, value);
    }

    public override Texture? Texture => _sprite.OrNone()?.Texture;

    /// <summary>Gives the rectangle the sprite's size, and the sprite's pivot where asked for.</summary>
    public void SetNativeSize(bool withPivot = false)
    {
        if (_sprite.OrNone() is not { } sprite)
            return;
        Rect.AnchorMax = Rect.AnchorMin;
        Rect.SizeDelta = sprite.Size;
        if (withPivot)
            Rect.Pivot = sprite.Pivot;
    }

    public LayoutSize GetLayoutSize(LayoutAxis axis)
    {
        if (_sprite.OrNone() is not { } sprite)
            return new LayoutSize(0, 0);
        var border = sprite.Border * _borderScale;
        var size = _type == ImageType.Simple ? sprite.Size : new Vector2(border.X + border.Z, border.Y + border.W);
        return new LayoutSize(0, axis == LayoutAxis.Horizontal ? size.X : size.Y);
    }

    protected override void Fill(Mesh mesh)
    {
        var area = Rect.Rect;
        var sprite = _sprite.OrNone();
        if (area.Width <= 0 || area.Height <= 0 || (_fillMethod != FillMethod.None && _fillAmount <= 0))
            return;
        if (_keepsAspect && sprite is not null)
            area = FitInside(area, sprite.Size);
        var filling = new ImageFilling(mesh, Color, _fillMethod, _fillAmount, _isFillReversed, area);
        if (sprite is null)
            filling.Add(area, new Rect(0, 0, 1, 1));
        else
            ImagePatches.Fill(filling, sprite, area, _type, _borderScale, _tileShift);
    }

    private Rect FitInside(Rect area, Vector2 size)
    {
        if (size.X <= 0 || size.Y <= 0)
            return area;
        var fitted = size * Math.Min(area.Width / size.X, area.Height / size.Y);
        return new Rect(area.Min + (area.Size - fitted) * Rect.Pivot, fitted);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkStale();
    }
}
