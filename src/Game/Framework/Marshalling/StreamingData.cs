namespace Orvat.Framework;

/// <summary>An asset that stands for a document which came with the program.</summary>
public abstract class StreamingData : DataAsset
{
    /// <summary>The folder of the documents that are files of their own.</summary>
    public const string StreamingDataPath = "StreamingData";

    public static string FullStreamingDataPath => Path.Combine(Folders.Installed, StreamingDataPath);
}
