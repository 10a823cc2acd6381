using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>How the elements go from cell to cell.</summary>
public sealed partial class UskoConveyor
{
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IFieldActivity _fieldActivity = null!;
    [Authored] private ConveyorElementView _elementView = null!;
    [Authored] private ISoundData? _moveSound = null;

    /// <summary>In seconds.</summary>
    [Authored] private float _moveDuration = 0.3f;

    /// <summary>None for a closed ring.</summary>
    private ConveyorPartData? _sourcePart;

    private bool _isMoving;
    private double _moveStartTime;

    /// <summary>The share of a step that is done; 0 at rest.</summary>
    public float MoveProgress => _isMoving ? Math.Clamp((float)(GameTime.Scaled.Now - _moveStartTime) / _moveDuration, 0, 1) : 0;

    /// <summary>No hit is on its way to an element or takes a layer off it.</summary>
    public bool IsUntouched => Parts.All(part => part.ProcessedDamage < 1 && (part.Layer < 1 || part.Slot.ReservedDamage < 1));

    /// <summary>Carries all elements one cell on, unless they are on their way already.</summary>
    public void Move()
    {
        if (!_isMoving && Parts.Count > 0)
            StartRoutine(MoveElements());
    }

    /// <summary>Finds out which cells lead where. The belt begins where none leads to.</summary>
    private void JoinParts()
    {
        foreach (var part in Parts)
            part.NextPart = part.Slot[part.Direction].OrNone() is { } next ? _partsBySlots.GetValueOrDefault(next) : null;
        var sources = Parts.Except(Parts.Select(part => part.NextPart)).ToList();
        if (sources.Count > 1)
            Log.Error("#UskoConveyor# source slots count > 1");
        _sourcePart = sources.FirstOrDefault();
    }

    private IEnumerator MoveElements()
    {
        _isMoving = true;
        _moveStartTime = GameTime.Scaled.Now;
        // What the player matched beside an element on its way would be lost.
        _fieldActivity.Add(this);
        SoundModule.PlaySound(_moveSound);
        var path = FindPath();
        var last = path[^1];
        var leaving = last.NextPart == path[0] ? null : last.ElementView;
        PassElementsOn(path);
        foreach (var part in Parts)
            if (part != _sourcePart && part.ElementView.OrNone() is { } view)
            {
                view.PlayMoveTween(part.Slot.Transform.Position, _moveDuration);
                view.OnViewMove();
            }
        if (leaving is not null)
        {
            var mask = CreateMask();
            path[0].ElementView!.PlayInnerMove(path[0].Direction, isMovingOut: false, _moveDuration, mask);
            leaving.PlayInnerMove(last.Direction, isMovingOut: true, _moveDuration, mask);
        }
        yield return new WaitSeconds(_moveDuration);
        leaving?.SceneObject.Destroy();
        _isMoving = false;
        _fieldActivity.Remove(this);
    }

    /// <summary>The cells that move, in their order. A belt that runs into its own middle ends there.</summary>
    private List<ConveyorPartData> FindPath()
    {
        var path = new List<ConveyorPartData>(Parts.Count);
        for (var part = _sourcePart ?? Parts.First(); part is not null && !path.Contains(part); part = part.NextPart)
            path.Add(part);
        return path;
    }

    private ConveyorElementView CreateElementView(ConveyorPartData part)
    {
        var view = _instantiator.Create(_elementView.SceneObject, part.Slot.Transform.Position, SceneObject).RequireComponent<ConveyorElementView>();
        var data = new SlotContentData(SceneObject.Name, SlotContentData.Type.Unknown);
        data[LevelItemAttributes.LAYER].Int = part.Layer;
        view.OnSetupByContentInfo(this, ParentSlot, data);
        return view;
    }

    /// <summary>The shape of all cells.</summary>
    private DrawMask CreateMask()
    {
        var shape = new Mesh();
        var size = new Vector2(SlotSize);
        foreach (var slot in _occupiedSlots)
        {
            var middle = slot.Transform.Position;
            shape.AddQuad(new Rect(new Vector2(middle.X, middle.Y) - size / 2, size), default, Engine.Color.White);
        }
        return new DrawMask { Shape = shape };
    }

    private void PassElementsOn(List<ConveyorPartData> path)
    {
        var (lastLayer, lastView) = (path[^1].Layer, path[^1].ElementView);
        for (var i = path.Count - 1; i > 0; i--)
            (path[i].Layer, path[i].ElementView) = (path[i - 1].Layer, path[i - 1].ElementView);
        path[0].Layer = lastLayer;
        path[0].ElementView = path[^1].NextPart == path[0] || lastView is null ? lastView : CreateElementView(path[0]);
    }
}
