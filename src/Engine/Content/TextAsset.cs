using System.Text;

namespace Engine;

/// <summary>A content file taken as it stands, such as a level. Many are only named, so it is read when somebody first asks what it holds.</summary>
public sealed class TextAsset
{
    private readonly Lazy<byte[]> _bytes;
    private readonly Lazy<string> _text;

    public TextAsset(string name, byte[] bytes) : this(name, () => bytes)
    {
    }

    internal TextAsset(string name, string path) : this(name, () => File.ReadAllBytes(path))
    {
    }

    private TextAsset(string name, Func<byte[]> read)
    {
        Name = name;
        _bytes = new Lazy<byte[]>(read, LazyThreadSafetyMode.PublicationOnly);
        _text = new Lazy<string>(() => Encoding.UTF8.GetString(Bytes), LazyThreadSafetyMode.PublicationOnly);
    }

    public string Name { get; }

    public byte[] Bytes => _bytes.Value;

    public string Text => _text.Value;

    /// <summary>Reads it before its file goes. Where that is gone already, whoever asks hears of it.</summary>
    internal void Keep()
    {
        try
        {
            _ = Bytes;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
        }
    }
}
