namespace Orvat.Framework.SystemMessages;

/// <summary>One file of a download.</summary>
public interface IDownloadingPartData
{
    string? Name { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }

    /// <summary>In bytes; below 1 when it isn't known.</summary>
    long Size { get; }
}
