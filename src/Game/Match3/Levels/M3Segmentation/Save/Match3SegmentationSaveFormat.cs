namespace Orvat.HollinOfUsko.M3Segmentation.Save;

public enum Match3SegmentationSaveFormat
{
    /// <summary>One pair of counts for each hundred levels.</summary>
    Bucket = 0,

    /// <summary>A list of the latest attempts.</summary>
    Rolling = 1,
}
