using Engine.UI;

namespace Orvat.HollinOfUsko.Settings;

/// <summary>Puts the rows of all features into the settings' window.</summary>
public sealed class SettingsRows : Component
{
    /// <summary>Between the title and the lower end of an upright screen.</summary>
    private const float Room = 880;

    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private List<SceneObject> _rows = [];

    protected override void OnWake() => _rows.ForEach(row => _instantiator.Create(row, SceneObject));

    /// <summary>Some rows are only there where somebody needs them. Where all are, they stand closer together.</summary>
    protected override void OnStart()
    {
        var grid = SceneObject.RequireComponent<GridLayoutGroup>();
        var height = Room / SceneObject.Children.Count(row => row.IsActive) - grid.Spacing.Y;
        grid.CellSize = grid.CellSize with { Y = Math.Min(grid.CellSize.Y, height) };
    }
}
