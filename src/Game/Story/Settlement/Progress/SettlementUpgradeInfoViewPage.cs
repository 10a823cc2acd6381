using System.Globalization;
using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Perks;
using Orvat.HollinOfUsko.Perks.Impl;
using R3;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Says what the next level of the settlement brings. Is away when there is none.</summary>
public sealed class SettlementUpgradeInfoViewPage : FrameworkBehaviour<PerksModule>
{
    [Inject] private PerksModule _perks = null!;
    [Inject] private ISettlement _settlement = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _rewardLabel = null!;

    /// <summary>A format with one place, for the level.</summary>
    [Authored, LocalizationKey] private string _rewardLabelLocaleKey = "";
    [Authored] private SceneObject _rewardsContainer = null!;
    [Authored] private SceneObject _defaultRewardViewTemplate = null!;

    private RewardViews? _views;

    public void UpdateSettlementLevelInfo(int level) =>
        _rewardLabel.Value = string.Format(CultureInfo.CurrentCulture, _localization.GetText(_rewardLabelLocaleKey), level);

    public void UpdateSettlementRewardInfo(IReadOnlyCollection<RewardViewData> rewards)
    {
        _views ??= new RewardViews(_defaultRewardViewTemplate);
        _views.Clear();
        foreach (var reward in rewards)
            _views.Add(reward, _rewardsContainer);
        SceneObject.SetActive(rewards.Count > 0);
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        var level = _settlement.CurrentSettlementLevel + 1;
        UpdateSettlementRewardInfo([.. _perks.GetPerksSettlement(level).SelectMany(_perks.GetAllPerkRewards).SelectMany(reward => reward.GetRewardViewsData())]);
        _localization.GetLocalizedReactiveProperty(_rewardLabelLocaleKey).Subscribe(_ => UpdateSettlementLevelInfo(level)).AddTo(this);
    }
}
