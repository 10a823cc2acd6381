using Orvat.DeveVudodad.Match3.Impl;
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
        var open = _sessionInfoModule.CurrentSessionInfo?.GetGoals.FindAll(goal => !goal.IsComplete()) ?? [];
        foreach (var slot in _slots.All)
            if (open.Exists(goal => WantedPieces.AreIn(slot, goal)))
                _marks.Add(_instantiator.Create(_mark, slot.Transform.Position, _field.SceneFolder?.SceneObject));
    }

    protected override void OnDestroy() => _marks.ForEach(mark => mark.OrNone()?.Destroy());
}
