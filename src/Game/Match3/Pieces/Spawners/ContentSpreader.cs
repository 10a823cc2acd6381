/*
 * Places the content in each given slot, first removing an equal one whose level parameters
 * differ. It does not test the slots itself, so the caller has to filter them.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

public sealed class ContentSpreader(BaseMatch3SceneSubmodule match3SceneSubmodule, Match3Field match3Field) : IContentSpreader
{
    /// <summary>What lies there already, as it should be, may stay.</summary>
    public void KillEqualAndSpawnContent(SpawnedData data, IEnumerable<Slot> postConditionSlots)
    {
        foreach (var slot in postConditionSlots)
        {
            if (slot.GetEqualContent(data.SpawnedContent) is { } old)
            {
                if (old.GetSlotContentData(slot).IsEqualExistedParameters(data.LevelParameters))
                    continue;
                // Has to come before the kill, so that the old content is announced while it still
                // lives.
                match3SceneSubmodule.InvokeRecreateModifier(old);
                old.Kill();
            }
            match3Field.Add(data.SpawnedContent, slot, ItemColor.Unknown, parameters: data.LevelParameters);
        }
    }
}
