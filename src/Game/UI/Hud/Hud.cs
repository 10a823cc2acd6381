namespace Orvat.Framework.Gui.Impl;

/// <summary>The panels and buttons that stay over a scene. A <see cref="HudState"/> says which of them are seen and can be touched.</summary>
public sealed class Hud : Component
{
    [Authored] private IdMap<int, HudElement> _hudElementMap = new();

    private HudState? _currentHudState;

    public event Action<HudState>? OnHudUpdateStarted;

    public event Action<HudState>? OnHudUpdated;

    public bool IsHudUpdating { get; private set; }

    public HudElement GetHudElement(int hudElementId) => _hudElementMap[hudElementId];

    /// <summary>Shows and hides the elements by their animations, and ends with the last of them.</summary>
    public async ValueTask ApplyState(HudState hudState)
    {
        _currentHudState = hudState;
        IsHudUpdating = true;
        OnHudUpdateStarted?.Invoke(hudState);
        var movements = new List<ValueTask>();
        foreach (var (element, state) in ElementsOf(hudState))
        {
            element.Interactable = state.Interactable;
            movements.Add(element.SetVisible(state.Visible));
        }
        foreach (var movement in movements)
            await movement;
        IsHudUpdating = false;
        OnHudUpdated?.Invoke(hudState);
    }

    public void ApplyStateForce(HudState hudState)
    {
        _currentHudState = hudState;
        foreach (var (element, state) in ElementsOf(hudState))
        {
            element.Interactable = state.Interactable;
            if (state.Visible)
                element.ShowForce();
            else
                element.HideForce();
        }
    }

    public void ApplyStateForce()
    {
        if (_currentHudState is { } state)
            ApplyStateForce(state);
    }

    /// <summary>What the state says about the elements that are there. Those that are switched off keep their looks.</summary>
    private IEnumerable<(HudElement Element, HudElementState State)> ElementsOf(HudState hudState)
    {
        foreach (var id in _hudElementMap.Keys)
            if (hudState.ContainsKey(id) && _hudElementMap[id] is { IsDestroyed: false, Enabled: true } element)
                yield return (element, hudState[id]);
    }
}
