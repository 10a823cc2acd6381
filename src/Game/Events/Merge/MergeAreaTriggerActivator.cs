using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeAreaTriggerActivator"/>
public sealed class MergeAreaTriggerActivator(IGameProgressData progress, ISaveStateProvider saves) : IMergeAreaTriggerActivator, IInitializable
{
    /// <summary>The city has shown what waits by then, so the place is simply there.</summary>
    public void Initialize()
    {
        if (saves.LiveOpsActionsSave.WasMergeTutorialShown)
            progress.ActivatedTriggers.Add(new ImmediateUnlockAreaQuestTrigger(AreaId.MergeArea));
    }

    public void UnlockArea() => progress.ActivatedTriggers.Add(new UnlockAreaQuestTrigger(AreaId.MergeArea));
}
