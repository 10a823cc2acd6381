using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Opens the window that explains a piggy bank.</summary>
public sealed class OpenPinataInfoButton : ButtonOpenSimpleView
{
    public BaseLiveOpsAction? PiggyBankAction { get; set; }

    protected override IDataProvider Data => new DataProvider(PiggyBankAction);
}
