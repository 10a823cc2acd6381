namespace Orvat.HollinOfUsko.Settings;

/// <summary>Puts the rows of all features into the settings' window.</summary>
public sealed class SettingsRows : Component
{
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private List<SceneObject> _rows = [];

    protected override void OnWake() => _rows.ForEach(row => _instantiator.Create(row, SceneObject));
}
