using Orvat.DeveVudodad.City.Impl;
using Orvat.Framework;
using Orvat.Framework.InputModule.Impl;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>Looks at the place from where the story has something to show.</summary>
public sealed class StoryPointCameraController : StoryPointObject
{
    [Authored] private Dictionary<int, CameraStateSettings> _cameraStateSettings = new();

    /// <summary>A state without a view has the last one.</summary>
    protected override void ShowVisualState(int stateId)
    {
        if (stateId < 0 || _cameraStateSettings.Count == 0 || Camera.Main?.GetComponent<DraggableCamera>() is not { } camera)
            return;
        var view = _cameraStateSettings.TryGetValue(stateId, out var found) ? found : _cameraStateSettings.Values.Last();
        if (view.View.Width > 0)
        {
            camera.Show(view.View);
            return;
        }
        camera.Transform.Position = view.Position;
        camera.Transform.Angle = view.Rotation.Z;
        if (view.AffectCameraSize)
            camera.UpdateCameraSize(view.CameraSize);
    }
}
