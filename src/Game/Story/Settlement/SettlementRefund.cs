using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>A level of the settlement began anew, and the player gets back what it has cost.</summary>
public sealed class ShowSettlementResetLevelProgressWindowEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_SETTLEMENT_RESET_LEVEL_PROGRESS_WINDOW;

    public IDataProvider? GetDataProvider() => null;
}

/// <inheritdoc cref="ShowSettlementResetLevelProgressWindowEvent"/>
public sealed class ShowSettlementResetLevelProgressWindowEventExecutor : FrameworkBehaviour<SettlementModule>, IStoryPointEventExecutor
{
    [Inject] private SettlementModule _settlement = null!;
    [Inject] private SettlementResourcesProvider _resources = null!;
    [Inject] private IViewStack _viewStack = null!;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => IsCompleted = false;

    public void StartEvent()
    {
        if (_settlement.IsNeedToRefundTokens)
            ShowWindow().Forget();
        else
            IsCompleted = true;
    }

    private async Task ShowWindow()
    {
        try
        {
            await _viewStack.ShowModalView(
                new ViewData(_resources.SettlementResetLevelProgressWindow, LayersId.Windows, new DataProvider(_settlement.State.TokensToRefund)));
        }
        finally
        {
            IsCompleted = true;
        }
    }
}

/// <summary>Tells what the player gets back.</summary>
public sealed class SettlementResetLevelProgressWindow : FrameworkBehaviour<SettlementModule>, IDataConsumer
{
    [Inject] private SettlementModule _settlement = null!;

    [Authored] private Text _amount = null!;
    [Authored] private Button _continueButton = null!;

    public void SetData(IDataProvider? dataProvider) => _amount.Value = (dataProvider?.GetData<int>() ?? 0).ToString(CultureInfo.InvariantCulture);

    protected override void OnWake()
    {
        base.OnWake();
        _continueButton.Clicked += Continue;
    }

    private void Continue()
    {
        _settlement.RefundTokens(_amount.Transform);
        SceneObject.RequireComponent<IInitializableView>().Hide();
    }
}
