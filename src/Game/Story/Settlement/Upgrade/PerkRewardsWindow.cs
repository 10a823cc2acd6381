/*
 * Shows all rewards of a perk at once and gives them at the first tap that counts. SetData fills
 * the container with one view for each piece of reward data and makes the window ready to give.
 * OnPointerClick then passes the same data to PerksModule and hides the window.
 */
using System.Globalization;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Perks;
using Orvat.HollinOfUsko.Perks.Impl;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>A gift that comes unwrapped: everything lies there, and one tap takes it.</summary>
public sealed class PerkRewardsWindow : FrameworkBehaviour<PerksModule>, IDataConsumer, IDataConsumer<PerkRewardsData>, IPointerClick
{
    [Inject] private PerksModule _perks = null!;
    [Inject] private ISettlement _settlement = null!;

    [Authored] private Text _levelText = null!;
    [Authored] private SceneObject _rewardsContainer = null!;
    [Authored] private SceneObject _defaultRewardViewTemplate = null!;

    private RewardViews? _views;
    /// <summary>
    /// Stands in until SetData brings the real rewards, so that _data is never null; its reward
    /// list is empty.
    /// </summary>
    private PerkRewardsData _data = new(-1, []);
    private bool _isGiven;

    public void SetData(IDataProvider? dataProvider)
    {
        // Data without a reward list is passed over, and the window keeps what it had.
        if (dataProvider?.GetData<PerkRewardsData>() is { Rewards: not null } data)
            SetData(data);
    }

    public void SetData(PerkRewardsData data)
    {
        _data = data;
        _isGiven = false;
        // The views are created once and emptied for each new set, so rewards of an earlier call
        // do not pile up.
        _views ??= new RewardViews(_defaultRewardViewTemplate);
        _views.Clear();
        foreach (var reward in data.Rewards.SelectMany(reward => reward.GetRewardViewsData()))
            _views.Add(reward, _rewardsContainer);
    }

    public void OnPointerClick(PointerEvent what)
    {
        var view = SceneObject.RequireComponent<IInitializableView>();
        // Taps while the window is still appearing or already hiding do nothing, and _isGiven
        // keeps a second tap from giving the rewards twice.
        if (_isGiven || view.State.CurrentValue != ViewState.Visible)
            return;
        _isGiven = true;
        _perks.GiveRewards(_data, new DataProvider(_rewardsContainer.Transform));
        view.Hide();
    }

    protected override void OnStart() => _levelText.Value = _settlement.CurrentSettlementLevel.ToString(CultureInfo.InvariantCulture);
}
