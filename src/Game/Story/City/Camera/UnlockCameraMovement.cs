using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.InputModule.Impl;
using R3;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>From now on the player moves the camera.</summary>
public sealed class UnlockCameraMovementStoryPointEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.UNLOCK_CAMERA_MOVEMENT;

    public IDataProvider? GetDataProvider() => null;
}

/// <inheritdoc cref="UnlockCameraMovementStoryPointEvent"/>
public sealed class UnlockCameraMovementExecutor : Component, IStoryPointEventExecutor
{
    [Authored] private DraggableCamera _camera = null!;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => IsCompleted = false;

    public void StartEvent()
    {
        _camera.IsDragAllowed = true;
        _camera.IsZoomAllowed = true;
        IsCompleted = true;
    }
}
