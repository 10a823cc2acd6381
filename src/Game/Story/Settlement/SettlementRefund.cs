/*
 * Offers the player the tokens owed for a settlement level that was reset. The story event carries
 * no data of its own; its executor reads the debt from SettlementModule and, if there is one,
 * opens a modal window with the amount as an int. The window writes the amount and waits for its
 * button, which has the module make the refund and then hides the window. The number shown is only
 * text: RefundTokens gets the label's transform, not the sum.
 */
using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>A level of the settlement began anew, and the player gets back what it has cost.</summary>
public sealed class ShowSettlementResetLevelProgressWindowEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_SETTLEMENT_RESET_LEVEL_PROGRESS_WINDOW;

    public IDataProvider? GetDataProvider() => null;
}

/// <inheritdoc cref="ShowSettlementResetLevelProgressWindowEvent"/>
public sealed class ShowSettlementResetLevelProgressWindowEventExecutor : WindowStoryPointEventExecutor<SettlementModule>
{
    [Inject] private SettlementModule _settlement = null!;
    [Inject] private SettlementResourcesProvider _resources = null!;
    [Inject] private IViewStack _viewStack = null!;

    /// <summary>
    /// With nothing owed a finished task is returned and no window opens.
    /// </summary>
    protected override Task Show(IDataProvider? data) => !_settlement.IsNeedToRefundTokens ? Task.CompletedTask : _viewStack.ShowModalView(
        new ViewData(_resources.SettlementResetLevelProgressWindow, LayersId.Windows, new DataProvider(_settlement.State.TokensToRefund)));
}

/// <summary>Tells what the player gets back.</summary>
public sealed class SettlementResetLevelProgressWindow : FrameworkBehaviour<SettlementModule>, IDataConsumer
{
    [Inject] private SettlementModule _settlement = null!;

    [Authored] private Text _amount = null!;
    [Authored] private Button _continueButton = null!;

    /// <summary>
    /// Without a provider the label reads 0.
    /// </summary>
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
