using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A counter whose icon shows how many layers its targets have.</summary>
public sealed class LayeredIconTargetCounter : TargetCounter
{
    /// <summary>One for each number of layers, from 1.</summary>
    [Authored] private Image[] _layerImages = [];

    public void SetLayer(int layer)
    {
        for (var i = 0; i < _layerImages.Length; i++)
            _layerImages[i].SceneObject.SetActive(layer == i + 1, "the targets have another number of layers");
    }
}
