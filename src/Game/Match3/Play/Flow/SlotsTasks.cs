using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets the player move chips.</summary>
public sealed class EnableSlotsActionTask : FrameworkActionTask<Slots>
{
    [Inject] private Slots _slots = null!;

    protected override void OnExecute()
    {
        _slots.IsInputForAllSlotsEnabled = true;
        EndAction();
    }
}

/// <summary>Keeps the player from moving chips.</summary>
public sealed class DisableSlotsAction : FrameworkActionTask<Slots>
{
    [Inject] private Slots _slots = null!;

    protected override void OnExecute()
    {
        _slots.IsInputForAllSlotsEnabled = false;
        EndAction();
    }
}
