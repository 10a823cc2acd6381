/*
 * Builds a rim piece for each boundary slot from a template chosen by its tile index, and keeps
 * the pieces by slot coordinate. SetBoundaryDamage sets which lamps are active, while
 * PlayFirstHitPresentation animates the newest lamp, makes the whole rim react and may add a
 * wandering light. Lights are handed between a list of free pieces and a list of lit ones, and a
 * piece is never in both. Setup must come before SetBoundarySlots, because the tile indices come
 * from the field stored there. ClearBoundaryTiles resets all of this before a rebuild and on
 * destruction.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>An energy field as a veil with a rim. Lamps on the rim tell how many hits each slot has taken, and lights wander over it.</summary>
public sealed partial class UskoEnergyFieldView : BaseHiddenAreaView
{
    [Inject] private Content _content = null!;
    [Inject] private Match3Field _match3Field = null!;
    [Authored] private Transform? _viewRoot = null;
    [Authored] private Transform? _boundaryTilesContainer = null;
    [Authored] private List<BorderViewData> _borderData = [];
    [Authored] private ITweenSequenceData? _showPartTween = null;
    [Authored] private IEffect? _partShowEffect = null;
    [Authored] private IEffect? _lightEffect = null;
    [Authored] private float _delayBetweenChangeLightsPosition = 0;

    /// <summary>
    /// Keyed by slot.position. A slot whose index or template was missing has no entry, and the
    /// lookups by slot skip it quietly.
    /// </summary>
    private readonly Dictionary<Int2, BoundaryTileInstance> _boundaryTilesByCoord = [];

    /// <summary>Pieces of the rim without a light, and with one.</summary>
    private readonly List<EnergyFieldBorderViewData> _lightEffectCornerFreeData = [];
    private readonly List<EnergyFieldBorderViewData> _lightEffectCornerSelectData = [];

    /// <summary>The highest damage that has brought its light, counted from 0.</summary>
    private int _lightEffectCornerDamage = -1;

    /// <summary>
    /// Stays null when the area given to Setup is of another kind. No rim piece can then be
    /// created, and FindTilesInOrder gives an empty list.
    /// </summary>
    private UskoEnergyField? _energyField;

    /// <summary>
    /// A missing reference is logged and replaced by the view's own transform, so callers still get
    /// something to work with.
    /// </summary>
    public override Transform ViewRootTransform => _viewRoot ?? WithoutObject(nameof(_viewRoot));

    public override void Setup(BaseHiddenArea hiddenArea)
    {
        base.Setup(hiddenArea);
        _energyField = hiddenArea as UskoEnergyField;
        _boundaryTilesContainer ??= WithoutObject(nameof(_boundaryTilesContainer));
    }

    public void SetBoundarySlots(IReadOnlyList<Slot> boundarySlots, int maxLayers)
    {
        // The old rim goes first, even when the new slot list is empty or there are no layers, so
        // such a call simply removes the rim.
        ClearBoundaryTiles();
        if (boundarySlots.Count == 0 || maxLayers <= 0)
            return;
        foreach (var slot in boundarySlots)
            CreateBoundaryTile(slot, maxLayers);
        PlayLightAnimationAsync(DestroyToken).Forget();
    }

    public void SetBoundaryDamage(Slot slot, int damage, int maxLayers)
    {
        if (!_boundaryTilesByCoord.TryGetValue(slot.position, out var tile))
            return;
        if (tile.ViewData is not { HideOnHitTargets: { Count: > 0 } lamps })
        {
            Log.Error("viewData == null || viewData.HideOnHitTargets ==  null || viewData.HideOnHitTargets.Count =< 0");
            return;
        }
        // Lamps below the smaller of damage and maxLayers are active, the rest are not. With 4
        // lamps and maxLayers 3, damage 2 activates lamps 0 and 1, and damage 5 activates lamps 0
        // to 2.
        for (var lamp = 0; lamp < lamps.Count; lamp++)
            lamps[lamp].SetActive(lamp < Math.Min(damage, maxLayers), "the slot was not hit so often");
    }

    /// <summary>A lamp goes on, and the rim answers.</summary>
    public void PlayFirstHitPresentation(Slot slot, int boundaryDamageAfterHit)
    {
        if (!_boundaryTilesByCoord.TryGetValue(slot.position, out var tile))
            return;
        // Damage counts from 1 and lamps from 0, so the first hit belongs to lamp 0. A layer
        // beyond the lamps gives null, and the rim then still reacts but no lamp is animated.
        var layer = boundaryDamageAfterHit - 1;
        var lamp = tile.ViewData?.HideOnHitTargets.ElementAtOrDefault(layer);
        if (_showPartTween is not null && lamp is not null)
            PlayShowTween(tile.ViewData!.ActiveShowTween, layer, lamp.Transform);
        if (tile.ViewData is null)
            return;
        PlayFieldHitReactionAnimation(layer);
        if (lamp is not null)
            ShowEffect(_partShowEffect, lamp.Transform.Position);
    }

    protected override void OnDestroy()
    {
        ClearBoundaryTiles();
        base.OnDestroy();
    }

    private void CreateBoundaryTile(Slot slot, int maxLayers)
    {
        // Comparing with true also rejects a null _energyField, so both cases end in the warning.
        if (_energyField?.TryGetBoundaryTileIndex(slot, out var index) != true)
        {
            Log.Warning($"[{nameof(UskoEnergyFieldView)}] Missing border tile index for slot ({slot.X}, {slot.Y}).");
            return;
        }
        if (TryGetBorderTemplate(index) is not { } template)
        {
            Log.Warning($"[{nameof(UskoEnergyFieldView)}] There is no border for {index} at slot ({slot.X}, {slot.Y})");
            return;
        }
        var root = template.SceneObject.Create(_boundaryTilesContainer!.SceneObject);
        root.Name = $"{template.SceneObject.Name}_{slot.X}x{slot.Y}";
        root.Transform.Position = slot.Transform.Position;
        root.Transform.LocalRotation = Vector3.Zero;
        root.SetActive(true);
        var viewData = root.GetComponent<EnergyFieldBorderViewData>();
        if (viewData?.HasValidContract() == false)
            Log.Warning($"[{nameof(UskoEnergyFieldView)}] {root.Name} has no lamps");
        // Stored before SetBoundaryDamage is called below, since that method finds the piece
        // through this dictionary. A piece without view data is kept too, so that
        // ClearBoundaryTiles can destroy it, but it never enters the light lists.
        _boundaryTilesByCoord[slot.position] = new BoundaryTileInstance(root, viewData);
        if (viewData is not null)
            _lightEffectCornerFreeData.Add(viewData);
        // Damage 0 deactivates the lamps, whatever state the template had them in.
        SetBoundaryDamage(slot, 0, maxLayers);
    }

    private EnergyFieldBorderViewData? TryGetBorderTemplate(EnergyFieldBorderTileIndex index) => _borderData.Find(data => data.Type == index).Template;

    /// <summary>
    /// Keeps one show tween per layer in the running array, which must have an entry for that
    /// layer. Stopping the previous tween keeps two from working on the same lamp.
    /// </summary>
    private void PlayShowTween(ITweenSequence?[] running, int layer, Transform lamp)
    {
        running[layer]?.Stop();
        var tween = _showPartTween!.CreateTweenSequence(lamp).MonitorTargetDestruction(isComplete: false);
        running[layer] = tween;
        tween.OnComplete(() =>
        {
            // A newer tween may have taken this entry meanwhile, and the older one's completion
            // must not clear it.
            if (running[layer] == tween)
                running[layer] = null;
        }).Play(0);
    }

    /// <summary>Each light moves on to another piece of the rim from time to time.</summary>
    private async ValueTask PlayLightAnimationAsync(CancellationToken cancellation)
    {
        while (true)
        {
            await Wait.Seconds(_delayBetweenChangeLightsPosition, cancellation: cancellation);
            // The loop changes the lit list, so it walks over a copy. Each light that was lit at
            // the start of the round moves at most once.
            foreach (var lit in _lightEffectCornerSelectData.ToArray())
            {
                if (_lightEffectCornerFreeData.Count == 0)
                    break;
                // The new piece is taken before the old one becomes free, so a light cannot land
                // where it already is.
                var next = TakeFreePiece();
                next.SetLightEffect(lit.LightEffect);
                lit.SetLightEffect(null);
                _lightEffectCornerSelectData.Remove(lit);
                _lightEffectCornerSelectData.Add(next);
                _lightEffectCornerFreeData.Add(lit);
            }
        }
    }

    private void PlayFieldHitReactionAnimation(int borderLayer)
    {
        PlayFieldBorderReactionAnimation(isLoopEffect: false);
        // Only a layer deeper than those already counted brings a light, so a second slot reaching
        // the same layer adds none.
        if (_lightEffectCornerDamage >= borderLayer || _lightEffectCornerFreeData.Count == 0)
            return;
        // Rises by one and does not jump to the layer. From -1, a hit on layer 0 makes it 0. If
        // layer 2 comes next it becomes 1, so another hit on layer 2 can still bring a light.
        _lightEffectCornerDamage++;
        var piece = TakeFreePiece();
        // A piece without an effect transform cannot carry a light. It has already left the free
        // list, so it will not be drawn again.
        if (piece.EffectTransform is not { } place)
            return;
        piece.SetLightEffect(ShowEffect(_lightEffect, place.Position, place));
        _lightEffectCornerSelectData.Add(piece);
    }

    /// <summary>
    /// Removes the drawn piece from the free list, so the caller decides which list it joins. The
    /// free list must not be empty, which both callers check first.
    /// </summary>
    private EnergyFieldBorderViewData TakeFreePiece()
    {
        var piece = _lightEffectCornerFreeData[Randomness.Looks.Next(_lightEffectCornerFreeData.Count)];
        _lightEffectCornerFreeData.Remove(piece);
        return piece;
    }

    /// <summary>Once the rim glows for the last hit, no other reaction puts it out.</summary>
    private void PlayFieldBorderReactionAnimation(bool isLoopEffect)
    {
        if (_isLastStage && !isLoopEffect)
            return;
        foreach (var (_, tile) in FindTilesInOrder())
        {
            if (tile.ViewData is not { EffectTransform: { } place } viewData || viewData.GetReaction(isLoopEffect) is not { } reaction)
                continue;
            // The piece remembers a single reaction effect, so the old one is killed before its
            // reference is overwritten.
            viewData.EmittedLastHitReactionBorderEffect.OrNone()?.Kill();
            var effect = ShowEffect(reaction, place.Position, place);
            effect?.SceneObject.SetParent(place.SceneObject, ParentMode.Reset);
            viewData.EmittedLastHitReactionBorderEffect = effect;
        }
    }

    /// <summary>
    /// Boundary slots that have a piece, ordered by X and then Y. The result is a separate list, so
    /// callers can keep it across frames while the dictionary changes.
    /// </summary>
    private List<(Slot Slot, BoundaryTileInstance Tile)> FindTilesInOrder() =>
    [
        .. from slot in _energyField?.BoundarySlots ?? []
           where _boundaryTilesByCoord.ContainsKey(slot.position)
           orderby slot.X, slot.Y
           select (slot, _boundaryTilesByCoord[slot.position]),
    ];

    /// <summary>
    /// Without a parent the effect goes into the field's scene folder. If that is missing too
    /// nothing is emitted, so the result may be null.
    /// </summary>
    private IEffect? ShowEffect(IEffect? effect, Vector3 position, Transform? parent = null) =>
        (parent ?? _match3Field.SceneFolder.OrNone()) is { } place ? _content.EmitEffectAndPlay(effect, place, position) : null;

    private void ClearBoundaryTiles()
    {
        // Effects and tweens end before their root is destroyed. The root itself may already be
        // gone, hence the check.
        foreach (var (root, viewData) in _boundaryTilesByCoord.Values)
        {
            viewData?.EmittedLastHitReactionBorderEffect.OrNone()?.Kill();
            viewData?.LightEffect.OrNone()?.Kill();
            viewData?.StopAllShowTween();
            if (root.Exists())
                root.Destroy();
        }
        _boundaryTilesByCoord.Clear();
        _lightEffectCornerFreeData.Clear();
        _lightEffectCornerSelectData.Clear();
        // Back to -1, so that layer 0 can bring a light on the next rim.
        _lightEffectCornerDamage = -1;
    }

    private Transform WithoutObject(string field)
    {
        Log.Warning($"In {nameof(UskoEnergyFieldView)} {field} is null.");
        return Transform;
    }

    private readonly record struct BoundaryTileInstance(SceneObject Root, EnergyFieldBorderViewData? ViewData);
}
