namespace Orvat.Framework.Platforms;

public static class AndroidUtils
{
    /// <summary>The version that players know, by the level of the programming interface; 0 for those before 5.</summary>
    public static int GetAndroidMajorVersion(int sdkLevel) => sdkLevel switch
    {
        < 21 => 0,
        21 or 22 => 5,
        23 => 6,
        24 or 25 => 7,
        26 or 27 => 8,
        28 => 9,
        29 => 10,
        30 => 11,
        31 or 32 => 12,
        33 => 13,
        34 => 14,
        _ => 15,
    };

    /// <summary>Systems other than Android have no such limit.</summary>
    public static bool IsAndroidVersionSupported(int minSupportedVersion) =>
        Device.AndroidApiLevel is not { } level || GetAndroidMajorVersion(level) >= minSupportedVersion;
}
