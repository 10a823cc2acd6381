namespace Orvat.DeveVudodad.HotOffers;

/// <summary>Sells help for levels that were lost.</summary>
public interface IHotOffers
{
    void SetLasFailedLevelId(string levelId);
}

/// <summary>A window that sells one thing. An offer beside it may take its place.</summary>
public interface IPurchasableByCrystalsView
{
    /// <summary>Whatever the currency is.</summary>
    int PriceInCrystals { get; }

    /// <summary>Closes the window, because the player has what it sells.</summary>
    void TrySetViewResolvePromiseResult();
}
