using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A teleport that can be hidden, as when a curtain covers it.</summary>
public sealed class UskoPortal : Teleport
{
    public override void ShowView() => SetPointsActive(true);

    public override void HideView() => SetPointsActive(false);

    private void SetPointsActive(bool isActive)
    {
        enterPoint?.SceneObject.SetActive(isActive, "hidden with its portal");
        exitPoint?.SceneObject.SetActive(isActive, "hidden with its portal");
    }
}
