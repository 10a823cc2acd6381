namespace Orvat.Framework;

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
