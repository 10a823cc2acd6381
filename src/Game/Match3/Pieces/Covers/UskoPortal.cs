using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A teleport that can be hidden, as when a curtain covers it, and whose two ends are seen to belong together.</summary>
public sealed class UskoPortal : Teleport
{
    [Authored] private SpriteRenderer[] _ends = [];

    /// <summary>Portals in neighbouring columns have different ones.</summary>
    [Authored] private Color[] _colors = [];

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        base.OnSetupByContentInfo(slot, info);
        foreach (var end in _ends)
            end.Color = _colors[slot.X % _colors.Length];
    }

    public override void ShowView() => SetPointsActive(true);

    public override void HideView() => SetPointsActive(false);

    private void SetPointsActive(bool isActive)
    {
        enterPoint?.SceneObject.SetActive(isActive, "hidden with its portal");
        exitPoint?.SceneObject.SetActive(isActive, "hidden with its portal");
    }
}
