using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>All cards with what they pay, the present one in light. Who has finished it takes its reward here.</summary>
public sealed class UskanBingoRewardWindow : Component
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private IUskanBingo _uskanBingo = null!;

    [Authored] private UskanBingoRewardInfoWindow _rewardContainer = null!;
    [Authored] private RewardOverlay _reward = null!;
    [Authored] private Text _countText = null!;

    /// <summary>With a place for the card's number.</summary>
    [Authored] private string _countTextLocalKey = "";

    public void Init(bool isEventFinished)
    {
        _countText.SceneObject.SetActive(!isEventFinished);
        ChangeTextStage();
    }

    public void ChangeTextStage()
    {
        _rewardContainer.Show();
        _countText.Value = _localization.Format(_countTextLocalKey, _uskanBingo.CurrentStep + 1);
    }

    /// <summary>Until the player goes on. It was paid already.</summary>
    public async ValueTask CollectRewardAsync(int step, IReadOnlyList<TokenAmountById> rewards, CancellationToken cancellation)
    {
        if (rewards.Count > 0)
            await _reward.ShowAsync(rewards.Count == 1 ? TokensChestType.NonChest : UskanBingoRewardInfoWindow.GetChestType(step), rewards, cancellation, _rewardContainer.FindStep(step));
    }
}
