using Engine.UI;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets the level switch off what can be tapped on an element of its HUD, and put the element behind a dimmed screen.</summary>
public class UiClickDisabler : FrameworkBehaviour<Match3SceneSubmodule>
{
    /// <summary>Where the element is while it can be tapped, and where while it can't.</summary>
    [Authored] private SceneObject? _frontContainer = null;
    [Authored] private SceneObject? _backContainer = null;
    [Authored] private bool _needChangeContainer = false;

    private IReadOnlyList<Control> _components = [];

    [Inject]
    protected Match3SceneSubmodule Match3SceneSubmodule { get; private set; } = null!;

    public virtual void SetActive(bool isActive)
    {
        foreach (var component in _components)
            component.Enabled = isActive;
        if (_needChangeContainer && (isActive ? _frontContainer : _backContainer) is { } container)
            SceneObject.SetParent(container);
    }

    protected override void OnStart()
    {
        _components = [.. SceneObject.GetComponents<Control>()];
        Match3SceneSubmodule.OnSetActiveClickDisablers += SetActive;
    }

    protected override void OnDestroy()
    {
        if (Container is not null)
            Match3SceneSubmodule.OnSetActiveClickDisablers -= SetActive;
    }
}
