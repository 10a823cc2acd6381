using Orvat.Framework.User;

namespace Orvat.Framework.Analytics.Impl;

/// <summary>Knows a first run by the missing marker that the start leaves in the player's folder.</summary>
public sealed class FirstSessionDataProvider(IPersistentDataPathManager pathManager) : IFirstSessionDataProvider
{
    private const string Marker = "PreloaderSave";

    public bool IsFirstSession { get; } = !HasMarker(pathManager);

    public bool IsIntroStartedFirstTimeInCurrentSession { get; set; }

    private static bool HasMarker(IPersistentDataPathManager paths)
    {
        // So early in the start nobody may have asked yet who plays.
        var isUserKnown = paths.UserId.Length > 0 || paths.TryLoadMetadata();
        return isUserKnown && File.Exists(Path.Combine(paths.PersistentDataPath, Marker));
    }
}
