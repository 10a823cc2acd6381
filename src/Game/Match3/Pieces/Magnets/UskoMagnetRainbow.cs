/*
 * Stands in a slot as one link of the path that the magnets travel, and shows the tile that fits
 * its bend. Set-up reads Direction from the level data, and PostFieldInitialize follows these
 * directions to the drain magnet, asks the path finder for the whole path and either builds the
 * tile or removes the piece. A magnet that passes fades the tile through HideSmoothlyByMagnetMove
 * and then kills the piece.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A piece of the rainbow between two magnets. Nothing but they can clear it away.</summary>
public sealed class UskoMagnetRainbow : BaseBlock, INeedToBeSetup, IDestroyable, ICanBeBlockedForUseHammer, IImmortalHitTarget
{
    [Inject] private RainbowTilesConfig _rainbowTilesConfig = null!;
    [Inject] private MagnetsRainbowPathFinder _magnetsRainbowPathFinder = null!;
    [Authored] private Transform _viewContainer = null!;
    [Authored] private IEffect? _tapEffect = null;
    /// <summary>
    /// Null until PostFieldInitialize has built it, and also when the config has no template for
    /// the bend, so its users must allow for that.
    /// </summary>
    private RainbowTile? _tileInstance;

    /// <summary>Where the next piece lies, on the way to the drain magnet.</summary>
    public Side Direction { get; private set; } = Side.Top;

    public bool IsMarkedForDestroy { get; set; }

    public int DestroyReward => 0;

    public bool NeedHit => false;

    public override bool IsChipBound => false;

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => false;

    public override bool IsPartOfMechanic => true;

    public override bool CanGetDamageByHits => false;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        if (info.TryGetParameter(LevelItemAttributes.SIDE, out var side))
            Direction = (Side)side.Int;
        else
            Log.Error("#UskoMagnetRainbow# OnSetupByContentInfo: Missing required parameter: side");
    }

    /// <summary>
    /// Set-up without level data resets the direction, so that none is left from an earlier life.
    /// </summary>
    public void OnSetup(Slot slot) => Direction = Side.Top;

    /// <summary>Rainbows that join no magnets would stand in the way for good.</summary>
    public override void PostFieldInitialize()
    {
        if (!ParentSlot.Exists())
            return;
        var path = FindDrainMagnet() is { } drain ? _magnetsRainbowPathFinder.GetRainbowPathToSourceMagnet(drain) : default;
        // Without a drain the path is default and has no source. Find gives a default element when
        // this piece is not on the path, which the Rainbow check catches, so a branch that merely
        // leads to the drain is removed as well.
        if (path.SourceMagnet is null || path.RainbowsBetweenMagnets.Find(element => element.Rainbow == this) is not { Rainbow: not null } place)
        {
            Log.Error($"The rainbow at {ParentSlot} joins no magnets and is left out");
            Kill();
            return;
        }
        SetupRainbowTile(place.InSide);
        base.PostFieldInitialize();
    }

    public bool IsBlockedForUseHammer(Slot slot) => true;

    public override void OnPress(Slot slot)
    {
        base.OnPress(slot);
        if (_tapEffect is not null)
            Content.EmitEffectAndPlay(_tapEffect, Transform);
    }

    public void HideSmoothlyByMagnetMove(bool isDrainMagnet, float elapsedTime, float duration, bool isFullHide) =>
        _tileInstance?.HideSmoothlyByMagnetMove(isDrainMagnet, elapsedTime, duration, isFullHide);

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.SIDE].Int = (int)Direction;
        data[LevelItemAttributes.LAYER].Int = ContentLife;
        return data;
    }

    /// <summary>
    /// Ends at once, as the magnet starts the fading beforehand and OnKill removes the tile.
    /// </summary>
    public IEnumerator Destroying()
    {
        yield break;
    }

    protected override void OnKill()
    {
        _tileInstance?.Kill();
        _tileInstance = null;
        base.OnKill();
    }

    private UskoMagnet? FindDrainMagnet()
    {
        var passed = new HashSet<UskoMagnetRainbow>();
        BaseBlock? next = this;
        // Add refuses a piece already passed, which ends a circle of rainbows. If A points to B
        // and B back to A, the walk stops at A, and the cast gives null, as it does when the way
        // ends in an empty slot.
        while (next is UskoMagnetRainbow rainbow && passed.Add(rainbow))
            next = rainbow.ParentSlot![rainbow.Direction].OrNone()?.Block;
        return next as UskoMagnet;
    }

    private void SetupRainbowTile(Side inSide)
    {
        var data = _rainbowTilesConfig.GetRainbowTileData(inSide, Direction);
        if (data.RainbowTemplateReference is null)
            return;
        _tileInstance = Content.Emit(data.RainbowTemplateReference);
        _tileInstance.SceneObject.SetParent(_viewContainer.SceneObject);
        // Reset comes before the rotation, or it would wipe it out.
        _tileInstance.Transform.Reset();
        _tileInstance.Transform.LocalRotation = new Vector3(0, 0, data.Rotation);
    }
}
