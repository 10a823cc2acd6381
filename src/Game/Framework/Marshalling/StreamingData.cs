namespace Orvat.Framework;

/// <summary>An asset that stands for a document which came with the program.</summary>
public abstract class StreamingData : DataAsset
{
    /// <summary>The folder of the documents that are files of their own.</summary>
    public const string StreamingDataPath = "StreamingData";

    public static string FullStreamingDataPath => Path.Combine(Folders.Installed, StreamingDataPath);
}

/// <summary>Where the bytes of a built-in message are.</summary>
public enum StreamingDataCompileType
{
    /// <summary>Not in this build.</summary>
    None = 0,

    /// <summary>In the asset itself.</summary>
    Include = 1,

    /// <summary>In a file of its own among the installed ones.</summary>
    StreamingAssets = 2,
}
