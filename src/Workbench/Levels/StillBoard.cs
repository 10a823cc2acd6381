/*
 * Shows a level as a short animation that runs once, as a routine begun in OnStart. Show waits for
 * the field, fits the camera, hides the pieces, lays the ground and then grows all pieces
 * together. IsComplete turns true only after the last step, so whoever needs the finished picture
 * can wait for it.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Injection;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Workbench.Levels;

/// <summary>A picture of a level: the ground is laid tile by tile, then the pieces grow on it, and nothing moves any more.</summary>
public sealed class StillBoard : Component
{
    private const float SecondsBetweenTiles = 0.02f;
    private const float SecondsToGrow = 0.35f;

    [Inject] private IMatch3Scene _scene = null!;
    [Inject] private Match3Field _field = null!;
    [Inject] private Slots _slots = null!;
    [Inject] private IAppearingSystem _appearing = null!;
    [Inject] private MatchThreeSettings _settings = null!;
    [Authored] private Camera _camera = null!;

    /// <summary>Slots that stay free on each side.</summary>
    [Authored] private float _margin = 0.5f;

    public bool IsComplete { get; private set; }

    protected override void OnStart() => StartRoutine(Show());

    private IEnumerator Show()
    {
        yield return new WaitUntil(() => _scene.IsFieldCreated);
        _field.ShowField();
        Fit();
        var pieces = ILiveContent.GetAll<BaseSlotContent>(piece => piece.ParentSlot is not null);
        // Runs before the first tile is laid, with no yield since the field was shown, so no frame
        // passes with full-grown pieces on it.
        pieces.ForEach(Hide);
        // Single throws unless exactly one ground renderer is live.
        var ground = ILiveContent.GetAll<TilemapSlotRenderer>().Single();
        ground.Clear();
        yield return ground.BuildTileMapIEnumerator([.. _slots.All.Where(slot => !slot.IsImaginary).Select(slot => slot.position)], SecondsBetweenTiles, randomizeSlots: true, countDrawnForPass: 3);
        for (var share = 0f; share < 1;)
        {
            // Capped at 1 so that the last pass sets a distance of exactly 0 and ends the loop. A
            // frame of 0.07 seconds adds 0.2.
            share = MathF.Min(1, share + GameTime.Delta / SecondsToGrow);
            foreach (var piece in pieces)
            {
                piece.CalculatedDistanceToSlot = piece.AppearingStartDistanceToSlot * (1 - share);
                _appearing.ApplyAppearing(piece, needRecalculateAppearingProgress: true);
            }
            yield return null;
        }
        IsComplete = true;
    }

    /// <summary>As one that comes from above, though it is in its place already.</summary>
    private void Hide(BaseSlotContent piece)
    {
        var place = piece.Transform.LocalPosition;
        // The piece is one slot higher only while StartAppearing runs; its place is restored right
        // after.
        piece.Transform.LocalPosition = place + new Vector3(0, _settings.SlotSize, 0);
        _appearing.StartAppearing(piece);
        piece.Transform.LocalPosition = place;
    }

    private void Fit()
    {
        var size = new Vector2(_field.Design!.Width, _field.Design.Height) + new Vector2(2 * _margin);
        _camera.Transform.Position = _field.GetFieldCenterPosition() with { Z = _camera.Transform.Position.Z };
        // Takes the larger of the height and the height that the width needs. With 9 by 9 slots, a
        // margin of 0.5 and a screen of 1080 by 1920, that is 10 against 17.8, so half the height
        // is 8.9 slots.
        _camera.HalfHeight = MathF.Max(size.Y, size.X * Screen.Size.Y / Screen.Size.X) * _settings.SlotSize / 2;
    }
}
