namespace Orvat.Framework.InputModule.Impl;

/// <summary>Knows the camera that the player moves.</summary>
public sealed class DraggableCameraModule : IDraggableCameraModule
{
    public DraggableCamera? Camera { get; set; }

    public bool WasDragAllowed => Camera is { WasDragAllowed: true };

    public bool WasZoomAllowed => Camera is { WasZoomAllowed: true };
}
