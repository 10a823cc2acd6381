using Orvat.DeveVudodad.Match3;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>Remembers when levels were won, also while there is no contest: the next one wants to know how fast the player is.</summary>
public sealed class CompletedLevelsCounter(IMatch3Module match3Module, ISaveStateProvider saveStateProvider) : IInitializable, IDisposable
{
    public void Initialize() => match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;

    public void Dispose() => match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;

    private void OnAllTargetsIsReached(ILevelSession session) =>
        saveStateProvider.LiveOpsActionsSave.GetWeeklyContestSave()?.AddCompletedLevelTicks(Device.UtcNow.Ticks);
}
