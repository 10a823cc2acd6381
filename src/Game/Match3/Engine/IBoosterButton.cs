namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>A booster button of the level.</summary>
public interface IBoosterButton
{
    void Deactivate();
}
