using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A cell of the editor's grid.</summary>
public sealed class GridCellData
{
    public Int2 levelCoord = Int2.Undefined;
    public Int2 uiCoord = Int2.Undefined;
    public List<SceneObject> sprites = [];
    public SceneObject? selectionHighlight;
    public SceneObject? inputTrigger;
    public Text? label;

    public void SetCellActive(bool active)
    {
        foreach (var part in sprites.Append(selectionHighlight).Append(inputTrigger).Append(label.OrNone()?.SceneObject))
            part.OrNone()?.SetActive(active);
    }

    public void DestroyContent()
    {
        foreach (var part in sprites.Append(selectionHighlight).Append(label.OrNone()?.SceneObject))
            part.OrNone()?.Destroy();
    }
}
