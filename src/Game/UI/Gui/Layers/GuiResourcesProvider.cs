using System.Text.RegularExpressions;

namespace Orvat.Framework.Gui.Impl;

/// <summary>What the interface brings along whatever scene is shown.</summary>
public sealed class GuiResourcesProvider : DataAsset, IAfterLoading
{
    [Authored] private Camera? _guiCamera = null;
    [Authored] private SceneObject? _dontDestroyLayer = null;
    [Authored] private List<string> _fullScreenAreaDevices = [];

    private Regex[] _patterns = [];

    public Camera? GuiCamera => _guiCamera;

    /// <summary>A layer that outlives the scenes.</summary>
    public SceneObject? DontDestroyLayer => _dontDestroyLayer;

    /// <summary>Regular expressions for the models whose cut-outs count as none.</summary>
    public IReadOnlyList<string> FullScreenAreaDevices => _fullScreenAreaDevices;

    public void AfterLoading() =>
        _patterns = [.. _fullScreenAreaDevices.Select(pattern => new Regex(pattern, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant))];

    public bool IsFullScreenAreaDevice(string model) => Array.Exists(_patterns, pattern => pattern.IsMatch(model));
}
