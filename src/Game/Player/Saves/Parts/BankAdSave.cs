using Orvat.DeveVudodad.Ads;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class BankAdSave : IBankAdSave;
