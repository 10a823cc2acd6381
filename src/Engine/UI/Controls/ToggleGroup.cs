namespace Engine.UI;

/// <summary>Keeps at most one of its toggles on.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> _toggles = [];

    /// <summary>Whether the last one may be switched off.</summary>
    [Authored]
    public bool MayBeEmpty { get; set; }

    public Toggle? Current => _toggles.Find(static toggle => toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        _toggles.Add(toggle);
        if (toggle.IsOn)
            SwitchOthersOff(toggle);
    }

    internal void Remove(Toggle toggle) => _toggles.Remove(toggle);

    internal bool HasOther(Toggle toggle) => _toggles.Exists(other => other != toggle && other.IsOn);

    internal void SwitchOthersOff(Toggle toggle)
    {
        foreach (var other in _toggles.ToArray())
            if (other != toggle)
                other.IsOn = false;
    }
}
