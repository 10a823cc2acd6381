using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeAreaTriggerActivator"/>
public sealed class MergeAreaTriggerActivator(IGameProgressData progress) : IMergeAreaTriggerActivator
{
    public void ShowArea() => progress.ActivatedTriggers.Add(new ImmediateUnlockAreaQuestTrigger(AreaId.MergeArea));

    public void UnlockArea() => progress.ActivatedTriggers.Add(new UnlockAreaQuestTrigger(AreaId.MergeArea));
}
