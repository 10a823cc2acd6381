using System.Globalization;
using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>The price of a building's next upgrade. A tap is a tap on the building.</summary>
public sealed class SettlementBuildingPlate : FrameworkBehaviour<SettlementModule>
{
    [Inject] private ISettlementBuildingTapLogic _tapLogic = null!;
    [Inject] private SettlementModule _settlement = null!;

    [Authored] private Button _button = null!;
    [Authored] private Text _price = null!;
    [Authored] private Text? _debugText = null;

    private IInitializableView? _view;
    private int _buildingId;

    private IInitializableView View => _view ??= SceneObject.GetComponentsInChildren<IInitializableView>(includeInactive: true)[0];

    public void InitPlate(int buildingId)
    {
        _buildingId = buildingId;
        View.Init(ViewState.Invisible);
        _settlement.IsShowingBuildingIdEnabled.Subscribe(ShowDebugText).AddTo(this);
    }

    public void Show(int price)
    {
        _price.Value = price.ToString(CultureInfo.InvariantCulture);
        View.Show();
    }

    public void Hide() => View.Hide();

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += () => _tapLogic.OnBuildingTap(_buildingId);
    }

    private void ShowDebugText(bool isShown)
    {
        if (!_debugText.Exists())
            return;
        _debugText.SceneObject.SetActive(isShown);
        _debugText.Value = _settlement.GetActualBuildingData(_buildingId).GetBuildingInfo();
    }
}
