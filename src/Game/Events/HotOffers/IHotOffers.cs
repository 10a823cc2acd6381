namespace Orvat.DeveVudodad.HotOffers;

/// <summary>Sells help for levels that were lost.</summary>
public interface IHotOffers
{
    void SetLasFailedLevelId(string levelId);
}
