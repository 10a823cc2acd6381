namespace Orvat.HollinOfUsko.M3Segmentation;

/// <summary>Sorts players into groups by how often they lose.</summary>
public interface IMatch3Segmentation
{
    string GetCurrentSegment();

    void StartLevel(string levelId);

    void WinLevel(string levelId);
}

/// <summary>Keeps how often the level being played is expected to be lost.</summary>
public interface ILoseRateProvider
{
    void StartLevel(string levelId);
}

/// <summary>All players are alike.</summary>
public sealed class MockMatch3Segmentation : IMatch3Segmentation, ILoseRateProvider
{
    public string GetCurrentSegment() => "default";

    public void StartLevel(string levelId)
    {
    }

    public void WinLevel(string levelId)
    {
    }
}
