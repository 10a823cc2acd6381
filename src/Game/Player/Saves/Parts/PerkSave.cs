using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.HollinOfUsko.Perks.Impl;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class PerkSave : IPerkSavesPart
{
    public IPerkSavesData GetPerkSavesData(int perkId) => PerkSavesDatasById.GetAndAdd(perkId);
}
