namespace Orvat.Framework;

public static class PlatformFileUtil
{
    /// <summary>The address by which a web request reaches a local file.</summary>
    public static string GetFilePath(string filePath) => OperatingSystem.IsWindows() ? filePath : $"file://{filePath}";
}
