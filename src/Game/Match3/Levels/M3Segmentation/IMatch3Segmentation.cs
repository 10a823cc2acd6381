namespace Orvat.HollinOfUsko.M3Segmentation;

/// <summary>Sorts players into groups by how often they lose.</summary>
public interface IMatch3Segmentation
{
    string GetCurrentSegment();

    void StartLevel(string levelId);

    void WinLevel(string levelId);
}
