/*
 * Holds one part's progress and size; DownloadingWindow takes the initial -1 as unknown.
 */
namespace Orvat.Framework.SystemMessages;

public sealed class DownloadingPartData : IDownloadingPartData
{
    public string? Name { get; set; }

    public float Progress { get; set; }

    public long Size { get; set; } = -1;
}
