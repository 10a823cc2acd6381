namespace Orvat.Framework.InputModule;

/// <summary>Whether the player was ever free to move the camera in this scene.</summary>
public interface IDraggableCameraModule : IModule
{
    bool WasDragAllowed { get; }

    bool WasZoomAllowed { get; }
}
