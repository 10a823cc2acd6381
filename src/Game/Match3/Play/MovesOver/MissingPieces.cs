/*
 * Finds, once at the start, the slots that unfinished goals ask for and the hidden areas still to
 * be uncovered, and lays one mark over each piece or area. Mark centres a copy of _mark on the
 * cells and stretches it to cover them. The marks are kept in _marks, so that OnDestroy can take
 * them away.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Marks on the board what the goals still want, for as long as its window is there.</summary>
public sealed class MissingPieces : FrameworkBehaviour<Slots>
{
    private readonly List<SceneObject> _marks = [];

    [Inject] private Slots _slots = null!;
    [Inject] private Match3Field _field = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _mark = null!;

    protected override void OnStart()
    {
        // Without a session there are no open goals, and so no marks.
        var open = _sessionInfoModule.CurrentSessionInfo?.GetGoals.FindAll(goal => !goal.IsComplete()) ?? [];
        // A large piece is one thing, not as many as it has cells.
        var pieces = open.SelectMany(goal => WantedPieces.Find(_slots.All, goal)).Distinct().GroupBy(slot => slot.Block as IItemGridSize ?? (object)slot);
        var areas = open.OfType<DestroyHiddenAreaGoal>().SelectMany(goal => ILiveContent.GetAll(original: goal.Target));
        foreach (var cells in pieces.Concat(areas.Select(area => area.OccupiedSlots.AsEnumerable())))
            Mark([.. cells.Select(slot => slot.Transform.Position)]);
    }

    private void Mark(List<Vector3> cells)
    {
        // Aggregate has no seed here and throws on an empty list, so a group needs at least one
        // cell.
        var (from, to) = (cells.Aggregate(Vector3.Min), cells.Aggregate(Vector3.Max));
        var mark = _instantiator.Create(_mark, (from + to) / 2, _field.SceneFolder?.SceneObject);
        _marks.Add(mark);
        if (from == to)
            return;
        var frame = mark.RequireComponent<SpriteRenderer>();
        // The mark's own size serves for one cell and grows by the distance between the outermost
        // ones: a 2 by 2 piece with cells one unit apart adds 1 to each side.
        var size = frame.Size;
        frame.DrawMode = SpriteDrawMode.Sliced;
        frame.Size = size + new Vector2(to.X - from.X, to.Y - from.Y);
    }

    /// <summary>
    /// The marks were created under the field's folder and would not go with this object; some may
    /// already have gone with the field.
    /// </summary>
    protected override void OnDestroy() => _marks.ForEach(mark => mark.OrNone()?.Destroy());
}
