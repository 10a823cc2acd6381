using Engine.Reactive;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework.InputModule.Impl;
using R3;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>Looks at the place from where the story has something to show, and comes back to that after each cut scene.</summary>
public sealed class StoryPointCameraController : StoryPointObject
{
    private const float SecondsBack = 0.8f;

    /// <summary>Between the buttons, in shares of the picture's height.</summary>
    private const float Lowest = 0.14f;
    private const float Highest = 0.82f;

    [Inject] private ICutScenes _scenesOfTheStory = null!;

    [Authored] private Dictionary<int, CameraStateSettings> _cameraStateSettings = new();

    /// <summary>Whoever asks for something there is seen as well where a low window shows only a part of the view.</summary>
    [Authored] private IQuestGiversDistributor? _questGiversDistributor = null;

    private CameraStateSettings? _view;

    /// <summary>A state without a view has the last one.</summary>
    protected override void ShowVisualState(int stateId)
    {
        if (stateId < 0 || _cameraStateSettings.Count == 0 || Camera.Main?.GetComponent<DraggableCamera>() is not { } camera)
            return;
        _view = _cameraStateSettings.TryGetValue(stateId, out var found) ? found : _cameraStateSettings.Values.Last();
        if (_view.View.Width > 0)
        {
            camera.Show(FindPart(camera, _view.View));
            return;
        }
        camera.Transform.Position = _view.Position;
        camera.Transform.Angle = _view.Rotation.Z;
        if (_view.AffectCameraSize)
            camera.UpdateCameraSize(_view.CameraSize);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _scenesOfTheStory.CurrentCutscene.Skip(1).Where(scene => scene is null).Subscribe(_ => ComeBack()).AddTo(this);
    }

    private void ComeBack()
    {
        if (_view is { View.Width: > 0 } && Camera.Main?.GetComponent<DraggableCamera>() is { } camera)
            camera.GlideTo(FindPart(camera, _view.View), SecondsBack);
    }

    private Rect FindPart(DraggableCamera camera, Rect view)
    {
        if (_questGiversDistributor?.ActiveQuestGivers.OfType<IGoalQuestGiver>().FirstOrDefault()?.QuestGiverBubbleController is not { } wish)
            return view;
        var (middle, size) = camera.FindView(view, 0);
        var height = size * 2 / Math.Max(1, Camera.Main!.Aspect);
        var share = (wish.BubbleReferenceTransform.Position.Y - middle.Y) / height + 0.5f;
        return view with { Y = view.Y + (share - Math.Clamp(share, Lowest, Highest)) * height };
    }
}
