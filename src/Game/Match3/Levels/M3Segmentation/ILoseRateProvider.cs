namespace Orvat.HollinOfUsko.M3Segmentation;

/// <summary>Keeps how often the level being played is expected to be lost.</summary>
public interface ILoseRateProvider
{
    void StartLevel(string levelId);
}
