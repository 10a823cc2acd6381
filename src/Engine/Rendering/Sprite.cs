using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A picture, or the part of a texture that holds it.</summary>
public sealed class Sprite : EngineObject
{
    private readonly Func<Texture>? _loadTexture;
    private Texture? _texture;

    public Sprite()
    {
    }

    [SetsRequiredMembers]
    internal Sprite(Func<Texture> loadTexture)
    {
        _loadTexture = loadTexture;
        (Name, Texture) = ("", null!);
    }

    /// <summary>Brings a picture whose content isn't there yet, and calls back when it is. None where nothing more can come.</summary>
    public static Action<string, Action<Sprite>>? AtlasRequested { get; set; }

    public required string Name { get; init; }

    /// <summary>A picture of the built content loads it when it is first asked for.</summary>
    public required Texture Texture
    {
        get => _texture ??= _loadTexture!();
        init => _texture = value;
    }

    /// <summary>The part of the texture, from 0 to 1, counted from its top left.</summary>
    public required Rect TextureRect { get; init; }

    /// <summary>The picture's full size in reference pixels, whatever resolution it was drawn at.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>Empty borders that the texture leaves out: left, bottom, right, top, in reference pixels.</summary>
    public Vector4 Padding { get; init; }

    /// <summary>The point that stands at the object's position, as a share of the size from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>What keeps its size when the picture is stretched: left, bottom, right, top, in reference pixels.</summary>
    public Vector4 Border { get; init; }

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>What the texture covers, in reference pixels around the pivot.</summary>
    public Rect PixelRect
    {
        get
        {
            var corner = new Vector2(Padding.X, Padding.Y) - Pivot * Size;
            return new Rect(corner, Size - new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W));
        }
    }

    /// <summary>Where the whole picture would lie in the texture, with the empty borders that the texture leaves out.</summary>
    public Rect WholeTextureRect
    {
        get
        {
            var scale = TextureRect.Size / PixelRect.Size;
            return new Rect(TextureRect.Min - new Vector2(Padding.X, Padding.W) * scale, Size * scale);
        }
    }

    protected override string DebugName => $"sprite '{Name}'";

    /// <summary>At once if the picture is there, else whenever it comes.</summary>
    public static void Request(string id, Action<Sprite> take)
    {
        if (Assets.TryLoad<Sprite>(id, out var sprite))
            take(sprite);
        else
            AtlasRequested?.Invoke(id, take);
    }

    /// <summary>Has the largest copy of its texture brought now, while little moves, and not when somebody misses it.</summary>
    public void ExpectEnlarged() => (Texture as StoredTexture)?.ExpectEnlarged();
}
