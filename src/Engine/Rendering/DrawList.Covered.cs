namespace Engine;

/// <summary>
/// Large pictures, such as backgrounds, are left out where solid ones lie in front of them: without a good graphics card, or in a very large window,
/// painting takes most of a frame's time.
/// </summary>
public sealed partial class DrawList
{
    /// <summary>Of the view: the least that is worth it.</summary>
    private const float LeastCover = 0.01f;

    private const float LeastCovered = 0.05f;

    /// <summary>A picture's last pixels may be a blend with what lies behind it.</summary>
    private const float EdgePixels = 2;

    /// <summary>Of a texture's for each of the window. Where a picture is drawn smaller, its edges blend with its neighbours in the texture.</summary>
    private const float MostPixels = 4.3f;

    /// <summary>For neighbours that share an edge, whatever rounding does to it.</summary>
    private const float Seam = 0.02f;

    private readonly List<Box> _covers = [];
    private readonly List<Box> _found = [];
    private readonly List<(int Place, Box Area)> _hidingShapes = [];
    private readonly List<Box> _seen = [];
    private readonly List<Box> _cut = [];
    private float _pixel;

    /// <summary>From front to back, once the order is known.</summary>
    private void LeaveOutCovered(in Matrix4x4 projection)
    {
        // Askew, the cuts would be seen.
        if (projection.M12 != 0 || projection.M21 != 0)
            return;
        _covers.Clear();
        _hidingShapes.Clear();
        for (var place = 0; place < _itemCount; place++)
            if (_items[_order[place]] is { OnlyHides: true } shape)
                _hidingShapes.Add((place, FindArea(shape)));
        for (var place = _itemCount - 1; place >= 0; place--)
        {
            ref var item = ref _items[_order[place]];
            if (item.OnlyHides)
                continue;
            FindCovers(item, place);
            if (item.Material is { } material && Graphics.Device.ShowsBehind(material))
                // It spreads what lies behind it beyond the edges of what comes later.
                _covers.Clear();
            else if (_covers.Count > 0)
                LeaveOutCovered(ref item);
            _covers.AddRange(_found);
        }
    }

    private void LeaveOutCovered(ref Item item)
    {
        var (start, rest, end) = (_indexCount, item.FirstIndex, item.FirstIndex + item.IndexCount);
        for (var index = rest; index + 6 <= end; index += 6)
        {
            if (FindRectangle(index) is not { } whole || !IsWorthIt(whole.Area, LeastCovered) || !FindSeen(whole.Area))
                continue;
            CopyIndices(rest, index);
            rest = index + 6;
            foreach (var part in _seen)
            {
                AddTriangles(TakeIndices(6), (uint)_vertexCount);
                whole.PlacePart(part, TakeVertices(4));
            }
        }
        if (rest == item.FirstIndex)
            return;
        CopyIndices(rest, end);
        (item.FirstIndex, item.IndexCount) = (start, _indexCount - start);
        // The indices don't stand in the order of drawing any more.
        _isSorted = false;
    }

    private void CopyIndices(int from, int to) => _indices.AsSpan(from, to - from).CopyTo(TakeIndices(to - from));

    /// <summary>False if that is all of it.</summary>
    private bool FindSeen(Box whole)
    {
        _seen.Clear();
        _seen.Add(whole);
        foreach (var cover in _covers)
        {
            _cut.Clear();
            foreach (var part in _seen)
                Cut(part, cover);
            _seen.Clear();
            _seen.AddRange(_cut);
        }
        return _seen.Count != 1 || _seen[0] != whole;
    }

    private bool IsWorthIt(Box area, float share) => area.Overlap(new(View.Min, View.Max)) is { } seen && seen.Size >= share * View.Width * View.Height;

    /// <summary>Keeps what is left of a part beside a cover: below and above it in its whole width, and left and right of it.</summary>
    private void Cut(Box part, Box cover)
    {
        if (part.Overlap(cover) is not { } hidden)
        {
            _cut.Add(part);
            return;
        }
        Keep(part.Min, new Vector2(part.Max.X, hidden.Min.Y));
        Keep(new Vector2(part.Min.X, hidden.Max.Y), part.Max);
        Keep(new Vector2(part.Min.X, hidden.Min.Y), new Vector2(hidden.Min.X, hidden.Max.Y));
        Keep(new Vector2(hidden.Max.X, hidden.Min.Y), new Vector2(part.Max.X, hidden.Max.Y));

        void Keep(Vector2 min, Vector2 max)
        {
            if (max.X > min.X && max.Y > min.Y)
                _cut.Add(new Box(min, max));
        }
    }

    /// <summary>Where nothing shines through.</summary>
    private void FindCovers(in Item item, int place)
    {
        _found.Clear();
        if (item is not { Material: null, Values: null, Mask: null } || item.Texture is { IsDestroyed: true } or StoredTexture { HasPixels: false })
            return;
        for (var index = item.FirstIndex; index + 6 <= item.FirstIndex + item.IndexCount; index += 6)
            if (FindRectangle(index) is { IsOpaque: true } rectangle)
                AddSolidPart(rectangle, item.Texture);
        for (var i = _found.Count - 1; i >= 0; i--)
        {
            var edge = new Vector2(EdgePixels * _pixel);
            var cover = new Box(_found[i].Min + edge, _found[i].Max - edge);
            if (IsWorthIt(cover, LeastCover) && !IsHidden(cover, place))
                _found[i] = cover;
            else
                _found.RemoveAt(i);
        }
    }

    private void AddSolidPart(in Rectangle rectangle, Texture? texture)
    {
        if (texture is null)
        {
            AddFound(rectangle.Area);
            return;
        }
        var size = (rectangle.Area.Max - rectangle.Area.Min) / _pixel;
        var pixels = (rectangle.Picture.Max - rectangle.Picture.Min) * new Vector2(texture.Width, texture.Height) / size;
        if (Math.Max(pixels.X, pixels.Y) > MostPixels)
            return;
        foreach (var solid in texture.SolidParts)
            if (rectangle.Picture.Overlap(new(solid.Min, solid.Max)) is { } shown)
            {
                AddFound(rectangle.FindPart(shown));
                return;
            }
    }

    /// <summary>Tiles, and the nine parts of a frame, become one.</summary>
    private void AddFound(Box area)
    {
        _found.Add(area);
        while (_found.Count > 1 && Join(_found[^2], _found[^1]) is { } joined)
        {
            _found.RemoveAt(_found.Count - 1);
            _found[^1] = joined;
        }
    }

    private Box? Join(Box a, Box b)
    {
        var isBeside = IsNear(a.Min.Y, b.Min.Y) && IsNear(a.Max.Y, b.Max.Y) && (IsNear(a.Max.X, b.Min.X) || IsNear(b.Max.X, a.Min.X));
        var isAbove = IsNear(a.Min.X, b.Min.X) && IsNear(a.Max.X, b.Max.X) && (IsNear(a.Max.Y, b.Min.Y) || IsNear(b.Max.Y, a.Min.Y));
        return isBeside || isAbove ? new Box(Vector2.Min(a.Min, b.Min), Vector2.Max(a.Max, b.Max)) : null;
    }

    private bool IsNear(float a, float b) => Math.Abs(a - b) < Seam * _pixel;

    /// <summary>A shape that was drawn before may have kept a part of it out.</summary>
    private bool IsHidden(Box cover, int place)
    {
        foreach (var shape in _hidingShapes)
            if (shape.Place < place && shape.Area.Overlap(cover) is not null)
                return true;
        return false;
    }

    private Box FindArea(in Item item)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = item.FirstIndex; i < item.FirstIndex + item.IndexCount; i++)
        {
            var position = _vertices[_indices[i]].Position;
            (min, max) = (Vector2.Min(min, new(position.X, position.Y)), Vector2.Max(max, new(position.X, position.Y)));
        }
        return new Box(min, max);
    }

    /// <summary>The two triangles there, if they are an upright rectangle of one colour.</summary>
    private Rectangle? FindRectangle(int index)
    {
        if (_indices[index + 3] != _indices[index] || _indices[index + 4] != _indices[index + 2])
            return null;
        ref readonly var a = ref _vertices[_indices[index]];
        ref readonly var b = ref _vertices[_indices[index + 1]];
        ref readonly var c = ref _vertices[_indices[index + 2]];
        ref readonly var d = ref _vertices[_indices[index + 5]];
        var isUpright = a.Position.X == b.Position.X && c.Position.X == d.Position.X && a.Position.Y == d.Position.Y && b.Position.Y == c.Position.Y
            && a.TextureAt.X == b.TextureAt.X && c.TextureAt.X == d.TextureAt.X && a.TextureAt.Y == d.TextureAt.Y && b.TextureAt.Y == c.TextureAt.Y;
        var isEven = a.Rgba == b.Rgba && a.Rgba == c.Rgba && a.Rgba == d.Rgba && a.Extra == b.Extra && a.Extra == c.Extra && a.Extra == d.Extra;
        return isUpright && isEven && a.Position.X != c.Position.X && a.Position.Y != c.Position.Y ? new Rectangle(a, c) : null;
    }

    /// <summary>Both ends as they are: where two parts meet, not even rounding may leave a gap.</summary>
    private readonly record struct Box(Vector2 Min, Vector2 Max)
    {
        /// <summary>Below 0 if it is turned inside out.</summary>
        public float Size => Math.Min(Max.X - Min.X, Max.Y - Min.Y) <= 0 ? -1 : (Max.X - Min.X) * (Max.Y - Min.Y);

        public static Box Between(Vector2 a, Vector2 b) => new(Vector2.Min(a, b), Vector2.Max(a, b));

        public Box? Overlap(Box other)
        {
            var both = new Box(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
            return both.Size > 0 ? both : null;
        }
    }

    /// <summary>Between two opposite corners. Pictures may be turned over.</summary>
    private readonly struct Rectangle(Vertex start, Vertex end)
    {
        public Box Area { get; } = Box.Between(new(start.Position.X, start.Position.Y), new(end.Position.X, end.Position.Y));

        public Box Picture { get; } = Box.Between(start.TextureAt, end.TextureAt);

        public bool IsOpaque => start.Rgba >> 24 == 255;

        /// <summary>Where a part of its picture lies.</summary>
        public Box FindPart(Box picture)
        {
            if (picture == Picture)
                return Area;
            return Box.Between(PlaceOf(picture.Min), PlaceOf(picture.Max));
        }

        public void PlacePart(Box part, Span<Vertex> corners)
        {
            corners[0] = At(part.Min.X, part.Min.Y);
            corners[1] = At(part.Min.X, part.Max.Y);
            corners[2] = At(part.Max.X, part.Max.Y);
            corners[3] = At(part.Max.X, part.Min.Y);
        }

        private Vector2 PlaceOf(Vector2 texture)
        {
            var share = (texture - start.TextureAt) / (end.TextureAt - start.TextureAt);
            return new(float.Lerp(start.Position.X, end.Position.X, share.X), float.Lerp(start.Position.Y, end.Position.Y, share.Y));
        }

        private Vertex At(float x, float y)
        {
            var share = new Vector2((x - start.Position.X) / (end.Position.X - start.Position.X), (y - start.Position.Y) / (end.Position.Y - start.Position.Y));
            return start with { Position = new(x, y, start.Position.Z), TextureAt = start.TextureAt + (end.TextureAt - start.TextureAt) * share };
        }
    }
}
