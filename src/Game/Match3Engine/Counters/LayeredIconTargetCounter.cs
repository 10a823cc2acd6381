using Engine.UI;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A counter whose icon shows how many layers its targets have.</summary>
public sealed class LayeredIconTargetCounter : TargetCounter
{
    [Authored] private Image[] _layerImages = [];

    public void SetLayer(int layer) => throw new NotImplementedException();
}
