using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeAreaTriggerActivator"/>
public sealed class MergeAreaTriggerActivator(IGameProgressData progress, ISaveStateProvider saves) : IMergeAreaTriggerActivator, IInitializable
{
    /// <summary>The stalls stay between two markets.</summary>
    public void Initialize()
    {
        if (saves.LiveOpsActionsSave.WasMergeTutorialShown)
            ShowArea();
    }

    public void ShowArea() => progress.ActivatedTriggers.Add(new ImmediateUnlockAreaQuestTrigger(AreaId.MergeArea));
}
