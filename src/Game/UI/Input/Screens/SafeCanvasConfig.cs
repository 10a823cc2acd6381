namespace Orvat.Framework.InputModule.Impl;

/// <summary>Models that report a wrong safe area, with the right one. The first that names a model counts.</summary>
public sealed class SafeCanvasConfig : DataAsset
{
    [Authored] private List<DeviceSafeArea> _deviceOverrideSafeAreas = [];

    /// <summary>The empty rectangle for a model that is not listed.</summary>
    public Rect GetSafeRectByModel(string deviceModel) =>
        _deviceOverrideSafeAreas.Find(device => device.Models.Contains(deviceModel))?.Area ?? default;

    /// <summary>One model for each listed area.</summary>
    public IEnumerable<string> GetDeviceModels() =>
        _deviceOverrideSafeAreas.Where(device => device.Models.Count > 0).Select(device => device.Models[0]);
}
