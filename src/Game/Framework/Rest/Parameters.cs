namespace Orvat.Framework.Rest;

public readonly record struct Parameter(string Name, object? Value, ParameterType Type)
{
    public static readonly Parameter Empty;

    public override string ToString() => $"{Name}={Value}";
}

/// <summary>Where in a request a parameter goes.</summary>
public enum ParameterType
{
    Cookie = 0,
    GetOrPost = 1,

    /// <summary>In place of its name in braces in the path.</summary>
    UrlSegment = 2,

    HttpHeader = 3,

    /// <summary>The whole body, whose content type is the parameter's name.</summary>
    RequestBody = 4,

    QueryString = 5,
}

/// <summary>A file to send, whose content is written when it is needed.</summary>
public readonly record struct FileParameter(long ContentLength, Action<Stream> Writer, string FileName, string ContentType, string Name)
{
    public static FileParameter Create(string name, byte[] data, string fileName, string contentType) =>
        new(data.Length, stream => stream.Write(data), fileName, contentType, name);
}
