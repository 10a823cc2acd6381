using Orvat.Framework.Assets;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Which views are made ahead of time, and when.</summary>
public sealed class PreloadedViewsConfig : DataAsset
{
    [Authored] private IdMap<int, TemplateReference>? _preloadedObjectTemplates = null;
    [Authored] private IViewLoadRule?[] _rules = [];

    public IReadOnlyList<IViewLoadRule?> Rules => _rules;

    public int[]? PreloadedObjectIds => _preloadedObjectTemplates?.Keys;

    public TemplateReference? GetTemplateReference(int id) =>
        _preloadedObjectTemplates is { } templates && templates.TryGetValue(id, out var template) ? template : null;
}
