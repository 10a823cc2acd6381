using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A picture of tiles that lies over slots. Each broken bottle paints one of them, and the whole picture sets the slots free.</summary>
public sealed class UskoMosaic : BaseHiddenArea
{
    [Inject] private MosaicsSystem _mosaicsSystem = null!;
    [Authored] private UskoMosaicView _view = null!;
    [Authored] private ISoundData? _pressSound = null;
    [Authored] private ISoundData? _destroyingSound = null;
    [Authored] private StrikeEffect _bottleCollectionEffect = null!;

    /// <summary>Seconds in which the player sees the whole picture.</summary>
    [Authored] private float _destroyingDelay = 0;

    private readonly List<MosaicTile> _unpaintedTiles = [];

    /// <summary>Tiles whose paint is on its way.</summary>
    private int _paintingTilesCount;

    public int TargetQueueOrder { get; private set; }

    public int UnpaintedTilesCount => _unpaintedTiles.Count;

    public override void Setup(HiddenAreaLevelData data)
    {
        base.Setup(data);
        _view.Setup(this);
        TargetQueueOrder = data.Order;
        _unpaintedTiles.Clear();
        _unpaintedTiles.AddRange(_view.Tiles);
        _paintingTilesCount = 0;
        _mosaicsSystem.AddMosaic(this);
    }

    public void StartRandomTilePainting(Vector3 bottlePosition)
    {
        var tile = _unpaintedTiles[Randomness.Looks.Next(_unpaintedTiles.Count)];
        _unpaintedTiles.Remove(tile);
        _paintingTilesCount++;
        var flight = Content.EmitEffect(_bottleCollectionEffect, _match3Field.SceneFolder, bottlePosition);
        flight.SetTarget(tile.Transform.Position);
        flight.OnComplete += Fill;
        flight.Play();

        void Fill()
        {
            flight.OnComplete -= Fill;
            tile.PlayFill(OnTilePainted);
        }
    }

    public override IEnumerator Destroying()
    {
        SoundModule.PlaySound(_destroyingSound);
        _view.PlayTilesPreDestroyingEffect();
        yield return new WaitSeconds(_destroyingDelay);
        yield return _view.DestroyRoutine();
        Match3SceneSubmodule.InvokeHiddenAreaDestroyed(this);
        Kill();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Match3SceneSubmodule.OnSlotPress += OnSlotPress;
    }

    protected override void OnDisable()
    {
        Match3SceneSubmodule.OnSlotPress -= OnSlotPress;
        base.OnDisable();
    }

    protected override void OnKill()
    {
        base.OnKill();
        _mosaicsSystem.RemoveMosaic(this);
    }

    protected override void OnSceneObjectDestroyed()
    {
        base.OnSceneObjectDestroyed();
        _mosaicsSystem.RemoveMosaic(this);
    }

    private void OnSlotPress(Slot slot)
    {
        if (IsDestroying || !OccupiedSlots.Contains(slot))
            return;
        SoundModule.PlaySound(_pressSound);
        _view.PressTile(slot.position);
    }

    private void OnTilePainted()
    {
        _paintingTilesCount--;
        if (_unpaintedTiles.Count == 0 && _paintingTilesCount <= 0)
            PlayDestroying();
    }
}
