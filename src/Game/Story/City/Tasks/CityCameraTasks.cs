using Engine.Animation;
using Engine.Graphs;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Input.Impl;

namespace Orvat.DeveVudodad.City.Tasks;

/// <summary>Brings the camera to an area, or to the one that waits to be opened. Acts on the areas.</summary>
public sealed class MoveCameraToAreaAction : ActionTask
{
    private ITweenSequence? _move;

    public AreaId? AreaId { get; init; }

    protected override void OnExecute()
    {
        var mover = RequireAgent<CameraMoverToArea>();
        _move = AreaId is { } id ? mover.MoveToAreaAnchor((int)id) : mover.MoveToWaitingForUnlockingArea();
        if (_move is null)
            EndAction();
    }

    protected override void OnUpdate()
    {
        if (_move?.IsComplete() ?? true)
            EndAction();
    }
}

/// <summary>Brings the camera to an object, or to the one that waits to be built. Acts on the camera's mover.</summary>
public sealed class MoveCameraToCityObjectAction : ActionTask
{
    public CityObjectId? CityObjectId { get; init; }

    public bool IsNeedZoom { get; init; }

    protected override void OnExecute()
    {
        var mover = RequireAgent<CameraMoverToCityObject>();
        if (CityObjectId is { } id)
            mover.MoveToCityObject((int)id, IsNeedZoom, true, () => EndAction());
        else
            mover.MoveToUpgradingCityObject(IsNeedZoom, () => EndAction());
    }
}

/// <summary>Brings the camera to the middle of all who have a task. Acts on the camera's mover.</summary>
public sealed class MoveCameraToQuestGiver : ActionTask
{
    private const float Near = 0.1f;

    private Tween? _tween;

    public float Duration { get; init; } = 0.5f;

    public Ease EaseType { get; init; } = Ease.InOutSine;

    protected override void OnExecute()
    {
        var camera = Camera.Main!.Transform;
        var target = RequireAgent<CameraMoverToCityObject>().MoveToActiveQuestGivers();
        if (target == Vector3.Zero || Vector3.Distance(camera.Position, target) <= Near)
        {
            EndAction();
            return;
        }
        _tween = camera.MoveTo(target, Duration);
        _tween.Ease = EaseType;
        _tween.Play();
    }

    protected override void OnUpdate()
    {
        if (_tween is null or { IsKilled: true })
            EndAction();
    }

    protected override void OnStop(bool isInterrupted)
    {
        if (isInterrupted)
            _tween?.Kill();
    }
}

/// <summary>Brings whoever has a task into the picture, unless they are there. Acts on the camera's mover.</summary>
public sealed class ShowWhoAsksAction : ActionTask
{
    protected override void OnExecute() => RequireAgent<CameraMoverToCityObject>().ShowWhoAsks();

    protected override void OnUpdate()
    {
        if (Camera.Main?.GetComponent<DraggableCamera>() is not { IsGliding: true })
            EndAction();
    }
}

/// <summary>Opens an area, or all that wait for it. Acts on the areas.</summary>
public sealed class UnlockAreaAction : ActionTask
{
    public AreaId? AreaId { get; init; }

    protected override void OnExecute()
    {
        var areas = RequireAgent<AreasController>();
        if (AreaId is { } id)
            areas.UnlockArea((int)id, () => EndAction());
        else
            areas.UnlockWaitingArea(() => EndAction());
    }
}

/// <summary>Lets closed areas answer a touch, or not. Acts on the areas, which only home has.</summary>
public sealed class DeactivateTouchToAreaAction : ActionTask
{
    public bool IsAvailableTouch { get; init; }

    protected override void OnExecute()
    {
        if (Agent?.GetComponent<AreasController>() is { } areas)
            areas.AreaIsAvailableToTouch = IsAvailableTouch;
        EndAction();
    }
}

/// <summary>Lets those who wish for something keep it to themselves for a while. Acts on what shows their bubbles.</summary>
public sealed class UpdateQuestGiverBubblesVisibilityAction : ActionTask
{
    public bool IsVisible { get; init; }

    protected override void OnExecute()
    {
        RequireAgent<UpdateQuestGiverBubblesVisibilityStoryPointEventExecutor>().UpdateBubblesVisibility(IsVisible);
        EndAction();
    }
}

/// <summary>Hides or shows the whole picture, where time passes or somebody changes places.</summary>
public abstract class BaseCameraFadeAction(bool isDark) : ActionTask
{
    public float FadeTime { get; init; } = 1;

    public bool WaitForFinish { get; init; } = true;

    protected override void OnExecute()
    {
        RequireAgent<ScreenFader>().Fade(isDark, FadeTime);
        if (!WaitForFinish)
            EndAction();
    }

    protected override void OnUpdate()
    {
        if (ElapsedTime >= FadeTime)
            EndAction();
    }

    /// <summary>Nobody is left in the dark, however the scene ended.</summary>
    protected override void OnGraphEnd() => Agent?.GetComponent<ScreenFader>()?.Fade(false, 0.3f);
}

public sealed class CameraFadeInAction() : BaseCameraFadeAction(isDark: false);

public sealed class CameraFadeOutAction() : BaseCameraFadeAction(isDark: true);
