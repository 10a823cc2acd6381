using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>How louvers look: a rail, and parts that join into lines.</summary>
public sealed partial class UskoLouvers
{
    /// <summary>The last closed line has a bar, which the others lack.</summary>
    private const int LayerOfLastLine = 1;
    private const int LayerOfOtherLines = 2;

    /// <summary>The parts of each line, that at the rail first.</summary>
    private readonly List<List<UskoLouversPieceView>> _lines = [];

    [Inject] private IInstantiator _instantiator = null!;
    [Authored] private List<LouversPartByType> _louversPartsByType = [];
    [Authored] private List<TypesOffsetsForSide> _typesOffsetsForSides = [];

    /// <summary>In seconds, between a hit and the pull.</summary>
    [Authored] private float _hitAnimationDuration = 0;

    [Authored] private SceneObject _louversBodyTransform = null!;
    [Authored] private SpriteRenderer _corniceSpriteRendererOriginal = null!;

    /// <summary>In seconds, once the last slots are open.</summary>
    [Authored] private float _delayPlayCorniceDestroying = 0;

    [Authored] private IEffect? _corniceDestroyEffect = null;

    /// <summary>From the middle of the first line to the rail.</summary>
    [Authored] private float _cornicePositionOffset = 0;

    /// <summary>How much longer the rail is than a line.</summary>
    [Authored] private float _corniceLengthOffset = 0;

    private SpriteRenderer? _cornice;

    /// <summary>The last line covers nothing any more when it counts.</summary>
    public override Vector3 CollectionPosition =>
        OccupiedSlots.Count == 0 && _openingLines.LastOrDefault() is { } line
            ? (line[0].Transform.Position + line[^1].Transform.Position) / 2
            : base.CollectionPosition;

    /// <summary>
    /// Lines run across the pull: with Right or Left each is a column, as long as the area is high.
    /// </summary>
    private int LineLength => IsHorizontal ? _area.Height : _area.Width;

    /// <summary>
    /// Points against _direction: with Right and an offset of 0.5, the rail lies 0.5 to the left of
    /// the first line.
    /// </summary>
    private Vector3 CorniceOffset => new(SideUtils.ToInt2(_direction).ToVector2() * -_cornicePositionOffset, 0);

    public override void OnPress(Slot slot)
    {
        base.OnPress(slot);
        foreach (var piece in GetClosedPieces())
            piece.View.OnViewClick(null);
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        SoundModule.PlaySound(_hintSound);
        // All parts play at once, so the wait is as long as the slowest one needs. With no closed
        // parts it is 0, and onComplete is still called.
        var duration = 0f;
        foreach (var piece in GetClosedPieces())
        {
            piece.View.OnViewGlitting(null);
            duration = Math.Max(duration, piece.View.GetHintAnimationDuration());
        }
        yield return new WaitSeconds(duration);
        onComplete?.Invoke();
    }

    private IEnumerable<UskoLouversPieceView> GetClosedPieces() => _lines.Take(Layer).SelectMany(line => line);

    private bool TryGetOffsets(out TypesOffsetsForSide offsets)
    {
        // A side without an entry makes Find return a default value, and its missing list is what
        // makes PostFieldInitialize stop.
        offsets = _typesOffsetsForSides.Find(entry => entry.Side == _direction);
        return offsets.OffsetsForTypes is not null;
    }

    private void CreateViews(TypesOffsetsForSide offsets)
    {
        for (var line = 1; line <= Layer; line++)
            _lines.Add([]);
        foreach (var position in _area.GetPoints())
            foreach (var type in GetPartTypes(position))
                _lines[GetLine(position) - 1].Add(CreatePiece(type, position, offsets));
        CreateCornice(offsets);
    }

    /// <summary>Parts lie over the border between two slots, so that a line has one more of them than slots.</summary>
    private IEnumerable<LouversPartType> GetPartTypes(Int2 position)
    {
        var place = _direction switch
        {
            Side.Right => position.y - _area.Down,
            Side.Left => _area.Up - position.y,
            _ => position.x - _area.Left,
        };
        // A line of 3 slots gets left border and middle, middle, right border, so 4 parts. A line
        // of 1 slot gets just the two borders.
        if (place == 0)
            yield return LouversPartType.LeftBorder;
        yield return place == LineLength - 1 ? LouversPartType.RightBorder : LouversPartType.MiddlePart;
    }

    private UskoLouversPieceView CreatePiece(LouversPartType type, Int2 position, TypesOffsetsForSide offsets)
    {
        var piece = _instantiator.Create(_louversPartsByType.Find(entry => entry.Type == type).Part, _louversBodyTransform);
        var place = offsets.OffsetsForTypes.Find(entry => entry.Type == type);
        piece.Transform.LocalPosition = GetLocalPosition(position) + place.Offset;
        piece.Transform.LocalRotation = new Vector3(0, 0, place.RotationAngle);
        piece.SetShadowOffset(offsets.OffsetShadow);
        var look = new SlotContentData(SceneObject.Name, SlotContentType);
        // Only the outermost line starts as the last one. This works because Layer still equals
        // the number of lines while the views are made.
        look[LevelItemAttributes.LAYER].Int = GetLine(position) == Layer ? LayerOfLastLine : LayerOfOtherLines;
        piece.View.OnSetupByContentInfo(this, ParentSlot, look);
        return piece;
    }

    private void CreateCornice(TypesOffsetsForSide offsets)
    {
        _cornice = _instantiator.Create(_corniceSpriteRendererOriginal, _louversBodyTransform);
        _cornice.Size = _cornice.Size with { X = LineLength * SlotSize + _corniceLengthOffset };
        var ends = _area.GetPoints().Where(position => GetLine(position) == 1).Select(GetLocalPosition).ToList();
        _cornice.Transform.LocalPosition = (ends[0] + ends[^1]) / 2 + CorniceOffset;
        _cornice.Transform.LocalRotation = new Vector3(0, 0, offsets.OffsetsForTypes.Find(entry => entry.Type == LouversPartType.MiddlePart).RotationAngle);
    }

    /// <summary>The louvers themselves stay in the slot that they were built in.</summary>
    private Vector3 GetLocalPosition(Int2 position) => new((position - _area.position).ToVector2() * SlotSize, 0);

    private void ShowHit()
    {
        foreach (var piece in _lines[_visualCurrentLayer - 1])
        {
            piece.View.OnViewHit(_hitAnimationDuration, null);
            piece.PlayShadowHitTween(_pulligLouversDuration);
        }
        for (var line = 1; line < _visualCurrentLayer; line++)
            foreach (var piece in _lines[line - 1])
                if (line == _visualCurrentLayer - 1)
                    piece.View.OnChangeLayer(LayerOfLastLine);
                else
                    piece.View.OnViewHitAffect(null);
    }

    private void ShowDrawingIn()
    {
        foreach (var piece in _lines[_visualCurrentLayer - 1])
        {
            piece.View.OnChangeLayer(0);
            piece.View.OnViewDestroy(() => piece.SceneObject.SetActive(false, "its line is open"));
        }
    }

    /// <summary>
    /// Runs as a routine of its own beside DrawInLine, so its delay does not hold up the opening.
    /// The places come from _area, because no slot is occupied any more by then.
    /// </summary>
    private IEnumerator PlayCorniceDestroying()
    {
        yield return new WaitSeconds(_delayPlayCorniceDestroying);
        SoundModule.PlaySound(_destroyingSound);
        _cornice?.SceneObject.SetActive(false, "the louvers are open");
        foreach (var position in _area.GetPoints().Where(position => GetLine(position) == 1))
            Content.EmitEffectAndPlay(_corniceDestroyEffect, Match3Field.SceneFolder, Match3Field.GetPositionByCoord(position) + CorniceOffset);
    }

    /// <summary>
    /// Clearing the list and the rail lets this run again, or before there are views, without
    /// effect.
    /// </summary>
    private void DestroyViews()
    {
        foreach (var piece in _lines.SelectMany(line => line))
            piece.OrNone()?.SceneObject.Destroy();
        _lines.Clear();
        _cornice.OrNone()?.SceneObject.Destroy();
        _cornice = null;
    }
}
