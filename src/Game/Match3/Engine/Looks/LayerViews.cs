namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>The views of a content with layers, from the lowest one on.</summary>
internal static class LayerViews
{
    /// <summary>Shows the view of the present layer, and where they add up those below it too.</summary>
    public static void ShowLayer(this IReadOnlyList<StepChangeLayerView> views, int layer, bool addsUp = false)
    {
        for (var i = 0; i < views.Count; i++)
        {
            var isShown = i == layer - 1 || (addsUp && i < layer - 1);
            if (isShown)
                (views[i] as StepSkeletalMultiLayerView)?.Mend();
            views[i].Container.OrNone()?.SetActive(isShown, "not the present layer");
        }
    }

    public static StepChangeLayerView? FindLayer(this IReadOnlyList<StepChangeLayerView> views, int layer)
    {
        if (layer > views.Count)
            Log.Error($"Not found StepChangeLayerView for layer<{layer}>");
        return views.ElementAtOrDefault(layer - 1);
    }
}
