namespace Orvat.Framework.Gui;

/// <summary>An element of the HUD that a screen wants to be seen.</summary>
public readonly record struct HudVisibleViewData(int HudElementId, bool IsUntouchableElement);

public static class HudVisibleViews
{
    /// <summary>The entry of an element. Ids below 0 belong to nothing.</summary>
    public static bool TryFind(this IReadOnlyCollection<HudVisibleViewData> views, int hudElementId, out HudVisibleViewData found)
    {
        found = views.FirstOrDefault(view => view.HudElementId == hudElementId, new HudVisibleViewData(-1, false));
        return found.HudElementId >= 0;
    }
}
