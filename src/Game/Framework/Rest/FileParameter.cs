namespace Orvat.Framework.Rest;

/// <summary>A file to send, whose content is written when it is needed.</summary>
public readonly record struct FileParameter(long ContentLength, Action<Stream> Writer, string FileName, string ContentType, string Name)
{
    public static FileParameter Create(string name, byte[] data, string fileName, string contentType) =>
        new(data.Length, stream => stream.Write(data), fileName, contentType, name);
}
