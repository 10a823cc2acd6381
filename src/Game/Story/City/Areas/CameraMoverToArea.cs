using Orvat.Framework;
using Orvat.Framework.InputModule;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Brings the camera to an area that is about to open.</summary>
public sealed class CameraMoverToArea : FrameworkBehaviour<CityModule>
{
    [Inject] private CityModule _cityModule = null!;
    [Inject] private IInput _input = null!;

    [Authored] private Dictionary<AreaId, SceneObject> _areasCameraAnchoresById = [];
    [Authored] private ITweenSequenceData _movingTweenData = null!;

    /// <summary>Takes all touches while the camera moves.</summary>
    [Authored] private SceneObject _tapLocker = null!;

    public ITweenSequence? MoveToWaitingForUnlockingArea()
    {
        var waiting = _cityModule.AreasWaitingForShow;
        if (waiting.Count == 0)
        {
            Log.Exception(new InvalidOperationException("AreasWaitingForUnlocking is empty."));
            return null;
        }
        if (waiting.Count > 1)
            Log.Exception(new InvalidOperationException(
                $"AreasWaitingForUnlocking contains more than one entrance.\n Ids:{string.Concat(waiting.Select(id => $"{id}\n"))}"));
        return MoveToAreaAnchor(waiting[^1]);
    }

    public ITweenSequence? MoveToAreaAnchor(int areaId)
    {
        if (_areasCameraAnchoresById.GetValueOrDefault((AreaId)areaId)?.GetComponent<NewUnlockedAreaPosition>() is not { NewAreaPosition: { } anchor })
        {
            Log.Exception(new InvalidOperationException($"Area {(AreaId)areaId} does not contain NewUnlockedAreaPosition  component!"));
            return null;
        }
        var camera = Camera.Main!.SceneObject.RequireComponent<DraggableCamera>();
        _movingTweenData.GetValueObject<TweenVector3ToValueObject>()!.To = camera.GetNormalizedPosition(anchor.Position);
        _input.RegisterFocusTarget(_tapLocker);
        var move = _movingTweenData.CreateTweenSequence(camera.Transform).OnComplete(() => _input.UnregisterFocusTarget(_tapLocker));
        move.Play(0);
        return move;
    }

    protected override void OnDestroy()
    {
        if (_input?.IsTargetRegistred(_tapLocker) ?? false)
            _input.UnregisterFocusTarget(_tapLocker);
    }
}
