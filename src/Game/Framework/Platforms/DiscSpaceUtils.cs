using Orvat.Framework.Data;

namespace Orvat.HollinOfUsko.Utils;

/// <summary>A disc that doesn't tell counts as roomy: nobody is warned on a guess.</summary>
public sealed class DiscSpaceUtils : IDiscSpaceUtils
{
    private const long Megabyte = 1024 * 1024;

    public int GetAvailableSpace()
    {
        try
        {
            return (int)Math.Min(new DriveInfo(Folders.PersistentData).AvailableFreeSpace / Megabyte, int.MaxValue);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return int.MaxValue;
        }
    }
}

/// <summary>Always has room.</summary>
public sealed class DiscSpaceUtilsMock : IDiscSpaceUtils
{
    public int GetAvailableSpace() => int.MaxValue;
}
