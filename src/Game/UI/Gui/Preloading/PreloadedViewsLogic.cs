using Orvat.Framework.Assets;
using Orvat.Framework.Scenes;

namespace Orvat.Framework.Gui.Impl;

/// <summary>
/// Makes views before they are needed, as rules about quests say. What a quest asks for is done when the next scene begins to
/// load and nobody sees the work.
/// </summary>
public sealed class PreloadedViewsLogic : IPreloadedViewsLogic, IDisposable
{
    private readonly IAssets _assetsModule;
    private readonly IGui _guiModule;
    private readonly IScenes _scenesModule;
    private readonly PreloadedViewsConfig _preloadedObjectsConfig;
    private readonly List<IViewLoadRule> _viewsWaitingForLoading = [];
    private readonly List<int> _viewsWaitingForUnloading = [];
    private readonly Dictionary<int, IGuiItem> _preloadedViews = [];

    public PreloadedViewsLogic(IAssets assetsModule, IGui guiModule, IScenes scenesModule, PreloadedViewsConfig preloadedObjectsConfig)
    {
        _assetsModule = assetsModule;
        _guiModule = guiModule;
        _scenesModule = scenesModule;
        _preloadedObjectsConfig = preloadedObjectsConfig;
        _scenesModule.OnLoadSceneStart += OnSceneLoadingStartHandler;
    }

    public void Dispose() => _scenesModule.OnLoadSceneStart -= OnSceneLoadingStartHandler;

    public IGuiItem? LoadView(int viewId)
    {
        if (_preloadedViews.TryGetValue(viewId, out var view))
            return view;
        Log.Exception(new ArgumentException($"Preloaded view with id '{viewId}' is not preloaded!"));
        return null;
    }

    public void InitPreloadedViews(IEnumerable<int> activeQuestIds)
    {
        var active = activeQuestIds.ToHashSet();
        foreach (var rule in GetRules())
            if (rule.IsAlwaysLoaded
                || (IsTriggerTypesMatch(rule.PreloadTriggerType, TriggerType.CurrentActive) && active.Contains(rule.PreloadClamp)))
                TryPreloadView(rule);
    }

    public void HandleQuestTrigger(TriggerType triggerType, int questId)
    {
        foreach (var rule in GetRules())
        {
            if (rule.IsAlwaysLoaded)
                continue;
            if (IsTriggerTypesMatch(rule.PreloadTriggerType, triggerType) && questId == rule.PreloadClamp)
                _viewsWaitingForLoading.Add(rule);
            if (IsTriggerTypesMatch(rule.UnloadTriggerType, triggerType) && questId == rule.UnloadClamp)
                _viewsWaitingForUnloading.Add(rule.PreloadedObjectId);
        }
    }

    private static bool IsTriggerTypesMatch(TriggerType first, TriggerType second) =>
        first == TriggerType.Complete == (second == TriggerType.Complete);

    private IEnumerable<IViewLoadRule> GetRules()
    {
        foreach (var rule in _preloadedObjectsConfig.Rules)
            if (rule is null)
                Log.Exception(new NullReferenceException("Rule object is null!"));
            else
                yield return rule;
    }

    private void OnSceneLoadingStartHandler(ISceneData sceneData)
    {
        foreach (var rule in _viewsWaitingForLoading)
            TryPreloadView(rule);
        foreach (var viewId in _viewsWaitingForUnloading)
            UnloadView(viewId);
        _viewsWaitingForLoading.Clear();
        _viewsWaitingForUnloading.Clear();
    }

    /// <summary>One view that can't be made must not keep the others, or the scene, from loading.</summary>
    private void TryPreloadView(IViewLoadRule rule)
    {
        try
        {
            PreloadView(rule);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    private void PreloadView(IViewLoadRule rule)
    {
        var viewId = rule.PreloadedObjectId;
        if (viewId < 1)
            throw new ArgumentException("Incorrect preloaded view id!");
        if (_preloadedViews.ContainsKey(viewId))
            throw new ArgumentException($"Preloaded view with id '{viewId}' already preloaded!");
        var reference = _preloadedObjectsConfig.GetTemplateReference(viewId)
            ?? throw new NullReferenceException($"Preloaded view with id '{viewId}' reference is null!");
        // A template that does not exist was logged already.
        if (_assetsModule.GetAsset(reference) is { } template)
            _preloadedViews[viewId] = _guiModule.CreateView(template, rule.Layer, rule.ViewOptions);
    }

    private void UnloadView(int viewId)
    {
        if (_preloadedViews.Remove(viewId, out var view))
            _guiModule.RemoveView(view);
        else
            Log.Exception(new ArgumentException($"Preloaded view with id '{viewId}' not preloaded!"));
    }
}
