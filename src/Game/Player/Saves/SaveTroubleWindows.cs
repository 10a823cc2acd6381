using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Saves;

/// <summary>The window that tells of each trouble.</summary>
public sealed class SaveTroubleWindows : DataAsset
{
    [Authored] private Dictionary<SaveTrouble, TemplateReference> _windows = [];

    public TemplateReference this[SaveTrouble trouble] => _windows[trouble];
}
