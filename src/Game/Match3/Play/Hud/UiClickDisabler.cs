using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using R3;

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

/// <summary>Keeps the settings closed while the player is about to use a booster.</summary>
public sealed class M3SettingsClickDisabler : UiClickDisabler
{
    protected override void OnStart()
    {
        base.OnStart();
        Match3SceneSubmodule.SelectedBoosterId.Subscribe(_ => SetActive(!Match3SceneSubmodule.IsBoosterSelected)).AddTo(this);
    }
}

/// <summary>Leaves the coins alone in levels that earn none.</summary>
public sealed class M3CoinsPanelClickDisabler : UiClickDisabler
{
    [Inject] private IMatch3Module _match3Module = null!;

    public override void SetActive(bool isActive)
    {
        if (_match3Module.CanCollectCoins)
            base.SetActive(isActive);
    }
}
