using Orvat.HollinOfUsko.Perks.Impl;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class PerkSaveItem : IPerkSavesData;
