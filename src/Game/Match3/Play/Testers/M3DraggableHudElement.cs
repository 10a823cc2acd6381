using Engine.UI;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A part of the HUD that testers may move about, for pictures of the game.</summary>
public sealed class M3DraggableHudElement : Component, IDrag
{
    [Inject(Optional = true)] private Match3SceneSubmodule? _scene = null;
    private bool _isFree;

    public void OnDrag(PointerEvent what)
    {
        if (_scene is not { IsHudDragAndDropAllowed.Value: true })
            return;
        if (!_isFree && SceneObject.GetComponentInParents<LayoutGroup>() is { } group)
            group.Enabled = false;
        _isFree = true;
        ((RectTransform)Transform).AnchoredPosition += what.Delta / SceneObject.GetComponentInParents<Canvas>()!.ScaleFactor;
    }
}
