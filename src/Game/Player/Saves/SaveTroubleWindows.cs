using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Saves;

/// <summary>The window that tells of each trouble. They differ only in their words.</summary>
public sealed class SaveTroubleWindows : DataAsset
{
    [Authored] private Dictionary<SaveTrouble, Message> _troubles = [];

    [Authored] private TemplateReference Window { get; set; } = null!;

    public ViewData this[SaveTrouble trouble] =>
        new(Window, LayersId.CrossScene, new DataProvider(_troubles[trouble].Words, new AnalyticDataProvider<string>(_troubles[trouble].Name)));

    public sealed record Message
    {
        /// <summary>What analytics call it.</summary>
        public string Name { get; init; } = "";

        public LocalizedWindowData Words { get; init; } = new();
    }
}
