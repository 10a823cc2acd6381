using System.Globalization;
using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Perks;
using Orvat.HollinOfUsko.Perks.Impl;
using R3;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>What the settlement's level will pay, and how much is missing.</summary>
public sealed class SettlementRewardView : FrameworkBehaviour<SettlementModule>
{
    [Inject] private PerksModule _perks = null!;
    [Inject] private SettlementModule _settlement = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _description = null!;

    /// <summary>A format with one place, for the missing points.</summary>
    [Authored, LocalizationKey] private string _descriptionLocaleKey = "";
    [Authored] private RewardsPackContainerView _pack = null!;
    [Authored] private bool showMainRewards = true;
    [Authored] private bool showSecondaryRewards = true;

    public int SettlementModuleCurrentSettlementLevel => _settlement.CurrentSettlementLevel;

    public void Init()
    {
        var rewards = GetRewardViewsData(SettlementModuleCurrentSettlementLevel + 1);
        UpdateProgressText();
        _pack.SceneObject.SetActive(rewards.Length > 0);
        if (rewards.Length > 0)
        {
            _pack.SetData(rewards);
            return;
        }
        _pack.CanShowHint = false;
        // The end of the balance pays nothing, and nothing is wrong with it.
        if (_settlement.GloryPointsToNextLevel > 0)
            Log.Error(string.Create(CultureInfo.InvariantCulture, $"Unable to find rewards for settlement level {SettlementModuleCurrentSettlementLevel}"));
    }

    public void UpdateProgressText()
    {
        var missing = _settlement.GloryPointsToNextLevel;
        _description.SceneObject.SetActive(missing > 0);
        _description.Value = string.Format(CultureInfo.CurrentCulture, _localization.GetText(_descriptionLocaleKey), missing);
    }

    public RewardViewData[] GetRewardViewsData(int level) =>
    [
        .. _perks.GetPerksSettlement(level)
            .SelectMany(_perks.GetAllPerkRewards)
            .SelectMany(reward => reward.GetRewardViewsData())
            .Where(view => view.IsMainView ? showMainRewards : showSecondaryRewards),
    ];

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        Init();
        _settlement.OnNewUpgradeProcessCompleted += OnUpgraded;
        _settlement.OnSettlementLevelComplete += OnLevelComplete;
        _localization.GetLocalizedReactiveProperty(_descriptionLocaleKey).Skip(1).Subscribe(_ => UpdateProgressText()).AddTo(this);
    }

    protected override void OnDestroy()
    {
        if (_settlement is null)
            return;
        _settlement.OnNewUpgradeProcessCompleted -= OnUpgraded;
        _settlement.OnSettlementLevelComplete -= OnLevelComplete;
    }

    private void OnUpgraded(ISettlementBuilding building) => UpdateProgressText();

    private void OnLevelComplete(int level) => Init();
}
