using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Takes the taps that no building takes: where nothing can be built yet, a few words say so.</summary>
public sealed class EmptyPlots : FrameworkBehaviour<ICity>, IPointerClick
{
    [Inject] private ICity _city = null!;
    [Inject] private IGui _gui = null!;
    [Inject] private ISettlementUpgradeProcess _upgradeProcess = null!;

    [Authored] private SceneObject _words = null!;

    private IView? _shown;

    public void OnPointerClick(PointerEvent what)
    {
        if (_upgradeProcess.IsUpgradeInProcess.CurrentValue)
            return;
        _shown?.Hide();
        _shown = _gui.ShowView(_words, _city.CityLayer, dataProvider: new DataProvider(what));
    }
}
