using Orvat.Framework.Assets;

namespace Orvat.Framework.Gui.Impl;

/// <summary>
/// A window that comes as fits the one before it, and goes as fits the one that covers it. What it has no answer for,
/// it does with its own parts.
/// </summary>
public class TransitionCompositeAnimatedWindow : CompositeAnimatedWindow
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private IAssets _assets = null!;

    /// <summary>The first that names the other window counts.</summary>
    [Authored] private List<TransitionViewConfigByTemplate> _transitionViewConfigs = [];
    [Authored] private TransitionViewConfig? _closeButtonTransitionViewConfig = null;

    /// <summary>For coming when no window was there before.</summary>
    [Authored] private TransitionViewConfig? _nullTransitionViewConfig = null;

    private TransitionViewConfig _defaultTransitionConfig = new();
    private bool _transitionConfigApplied;

    public override void Init(ViewState state)
    {
        _defaultTransitionConfig = new TransitionViewConfig
        {
            OverrideAnimatedViews = [.. AnimatedViews],
            IsWaitForAllHideAnimations = WaitForAllHideAnimations,
        };
        base.Init(state);
    }

    public override void Show()
    {
        _transitionConfigApplied = false;
        var previous = _viewStack.CurrentViewWrapper?.PreviousTemplateHashCode ?? -1;
        var config = previous == -1 ? _nullTransitionViewConfig : FindConfig(previous);
        if (config is not null && (previous != -1 || config.OverrideAnimatedViews.Length > 0))
            ApplyTransitionConfig(config);
        base.Show();
    }

    public override void Hide()
    {
        if (_viewStack.CurrentViewWrapper is { } top && FindConfig(top.TemplateHashCode) is { } config)
        {
            _transitionConfigApplied = true;
            ApplyTransitionConfig(config);
        }
        if (!_transitionConfigApplied)
            ApplyTransitionConfig(_defaultTransitionConfig);
        base.Hide();
    }

    protected override void OnCloseButtonClickHandler()
    {
        if (_closeButtonTransitionViewConfig is not null)
        {
            _transitionConfigApplied = true;
            ApplyTransitionConfig(_closeButtonTransitionViewConfig);
        }
        Hide();
    }

    private TransitionViewConfig? FindConfig(int templateHashCode) =>
        _transitionViewConfigs.Find(config => HashCodeOf(config.Template) == templateHashCode)?.TransitionViewConfig;

    private int? HashCodeOf(TemplateReference? template) =>
        template is not null && _assets.TryGetAsset(template, out SceneObject? found) ? found!.GetHashCode() : null;

    private void ApplyTransitionConfig(TransitionViewConfig transitionViewConfig)
    {
        AnimatedViews = transitionViewConfig.OverrideAnimatedViews;
        WaitForAllHideAnimations = transitionViewConfig.IsWaitForAllHideAnimations;
    }
}

/// <summary>The window of a contest's leaders, which makes way for its rules and comes back after them.</summary>
public sealed class LeaderBoardTransitionCompositeAnimatedWindow : TransitionCompositeAnimatedWindow;
