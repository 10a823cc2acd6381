/*
 * Shares one budget of chips among the givers of a type. When the level is created, OnLevelCreate
 * sets the budget to what the goal wants less what already lies on the field. TryScatterChipsFrom
 * draws on it with each throw and turns all givers off once it is spent. Subclasses supply the
 * wanted count and the test for matching chips. Givers must be added before the level creation
 * event, or no budget is set.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets the givers of one kind throw no more chips than the level still needs. What the first of them throws, all do.</summary>
public abstract class ChipGiversSystem<T> : IDisposable where T : ChipGiver
{
    private readonly IMatch3Scene _match3Scene;
    private readonly IMatch3SessionInfoModule _sessionInfoModule;
    private readonly ChipsScatterer _chipsScatterer;
    private readonly Slots _slots;
    private readonly List<T> _givers = [];
    private ScatterChipsParameters _batch;
    private int _remainingChipsToScatter;

    protected ChipGiversSystem(IMatch3Scene match3Scene, IMatch3SessionInfoModule sessionInfoModule, ChipsScatterer chipsScatterer, Slots slots)
    {
        _match3Scene = match3Scene;
        _sessionInfoModule = sessionInfoModule;
        _chipsScatterer = chipsScatterer;
        _slots = slots;
        _match3Scene.OnLevelCreate += OnLevelCreate;
    }

    /// <summary>
    /// Empty while there is no current session, so the searches in subclasses simply find no goal.
    /// </summary>
    protected IEnumerable<BaseLevelGoal> Goals => _sessionInfoModule.CurrentSessionInfo?.GetGoals ?? [];

    public void Dispose() => _match3Scene.OnLevelCreate -= OnLevelCreate;

    public void Add(T giver) => _givers.Add(giver);

    public void Remove(T giver) => _givers.Remove(giver);

    /// <summary>Once the level has its chips, all givers are turned off.</summary>
    public void TryScatterChipsFrom(T giver)
    {
        if (_remainingChipsToScatter < 1)
            return;
        // The last throw is cut to what remains: with 5 per throw and 3 remaining, 3 are thrown
        // and the budget reaches 0. The cap goes into new parameters, so _batch keeps its full
        // amount.
        var batch = new ScatterChipsParameters(_batch) { ScatteredChipsAmount = Math.Min(_batch.ScatteredChipsAmount, _remainingChipsToScatter) };
        _chipsScatterer.AddChipsToScatter(batch, giver.ParentSlot!, giver.SceneObject.Name);
        _remainingChipsToScatter -= batch.ScatteredChipsAmount;
        if (_remainingChipsToScatter < 1)
            TurnOffAll();
    }

    /// <summary>None when no goal asks for such chips.</summary>
    protected abstract int? FindWantedCount(ScatterChipsParameters batch);

    protected abstract bool IsWanted(BaseChip chip, ScatterChipsParameters batch);

    /// <summary>The level begins with all the chips that it asks for.</summary>
    protected virtual void OnNothingIsNeeded()
    {
    }

    protected void TurnOffAll()
    {
        // Walks over a copy, so a giver that is removed while being turned off does not break the
        // loop.
        foreach (var giver in _givers.ToArray())
            giver.TurnOff();
    }

    private void OnLevelCreate()
    {
        // Clears the previous level's budget first, since both early returns leave it at that.
        // Without a matching goal the givers throw nothing but stay turned on.
        _remainingChipsToScatter = 0;
        if (_givers.Count == 0)
            return;
        _batch = _givers[0].ScatterChipsParameters;
        if (FindWantedCount(_batch) is not { } wanted)
            return;
        // With 20 wanted and 4 matching chips on the field, 16 remain to be thrown.
        _remainingChipsToScatter =
            wanted - _slots.All.Count(slot => slot.Chip is { } chip && chip.EqualContent(_batch.SpawnedChip) && IsWanted(chip, _batch));
        if (_remainingChipsToScatter < 1)
            OnNothingIsNeeded();
    }
}
