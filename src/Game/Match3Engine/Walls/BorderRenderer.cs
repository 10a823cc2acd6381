using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Draws the walls as one mesh.</summary>
public sealed class BorderRenderer : FrameworkBehaviour<IMatch3Scene>
{
    [Inject] private IMatch3Scene _match3Scene = null!;
    [Authored] private Material? material = null;
    [Authored] private SortingLayerAndOrder sorting = new();
    [Authored] private Vector2 vBorderOffset = default;
    [Authored] private Vector2 vBorderScale = new(0.2f, 1);
    [Authored] private Vector2 hBorderOffset = default;
    [Authored] private Vector2 hBorderScale = new(1, 0.2f);
    [Authored] private bool corners = true;
    [Authored] private Vector2 cornerOffset = default;
    [Authored] private Vector2 cornerScale = new(0.2f, 0.2f);
    [Authored] private Rect vB = default;
    [Authored] private Rect hB = default;
    [Authored] private Rect cR = default;

    public MeshRenderer MeshRenderer => SceneObject.RequireComponent<MeshRenderer>();

    public void Rebuild(List<Int2> verticalWalls, List<Int2> horizontalWalls) => throw new NotImplementedException();

    public void Rebuild() => throw new NotImplementedException();

    public void Clear() => throw new NotImplementedException();
}
