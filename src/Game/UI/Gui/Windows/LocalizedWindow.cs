using Orvat.Framework.Localization;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A window whose data names its title and text.</summary>
public class LocalizedWindow : SimpleWindow
{
    [Authored] private ILocalizationText? _header = null;
    [Authored] private ILocalizationText? _description = null;

    public override void SetData(IDataProvider? dataProvider)
    {
        base.SetData(dataProvider);
        if (dataProvider?.GetData<LocalizedWindowData>() is not { } data)
        {
            Log.Exception(new InvalidOperationException($"LocalizedWindowData is null for {SceneObject.Name}"));
            return;
        }
        _header?.UpdateLocaleKey(data.Header);
        _description?.UpdateLocaleKey(data.Description);
    }
}
