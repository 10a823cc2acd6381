using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Leads from the interface to the field: each has its own camera, and they share only the screen.</summary>
public static class FieldPlace
{
    /// <summary>Where in the field's world an element of the interface seems to be.</summary>
    public static Vector3 GetPlaceOnField(this Transform element) =>
        element.SceneObject.GetComponentInParents<Canvas>() is { } canvas && GameCamera.camera.OrNone() is { } camera
            ? camera.ScreenToWorld(canvas.WorldToScreen(element.Position)) with { Z = 0 }
            : element.Position;
}
