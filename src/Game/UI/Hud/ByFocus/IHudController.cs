namespace Orvat.Framework.Gui;

/// <summary>Says which elements of the HUD its screen wants.</summary>
public interface IHudController
{
    void SetVisibleViews();

    void SetVisibleViews(List<HudVisibleViewData>? visibleViews);
}
