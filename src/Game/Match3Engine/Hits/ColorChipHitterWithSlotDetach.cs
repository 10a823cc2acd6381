using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Hits a colour chip from afar and frees its slot at once.</summary>
public sealed class ColorChipHitterWithSlotDetach(BaseMatch3SceneSubmodule match3SceneSubmodule)
{
    public void HitColorChipWithSlotDetach(
        Slot slot, HitInfo hitInfo, bool needEnableChipFastDestroy, bool needBlockChipDestroyingEffect) =>
        throw new NotImplementedException();
}
