namespace Orvat.DeveVudodad.Purchases.Impl;

public interface IVisibilityData
{
    bool FirstPage { get; }

    int Priority { get; }
}
