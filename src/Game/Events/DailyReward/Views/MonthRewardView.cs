using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.DailyReward.Impl;

/// <summary>A chest on its day of the month. A tap tells what is in it.</summary>
public sealed class MonthRewardView : Component
{
    [Authored] private ChestSkeletalView _chestView = null!;
    [Authored] private Text _dayText = null!;
    [Authored] private BubbleHint _bubbleHint = null!;
    [Authored] private SceneObject _containerRewardHint = null!;
    [Authored] private SceneObject _collectedHint = null!;
    [Authored] private string _collectedHintText = "";

    /// <summary>One after the other, from the first chest on.</summary>
    [Authored] private List<TokensChestType> _skins = [];

    public int Day { get; private set; }

    public void Init(MonthReward reward, int place, bool isCollected)
    {
        Day = reward.Day;
        _dayText.Value = $"{reward.Day}";
        _chestView.SetSkin(_skins[place % _skins.Count]);
        _chestView.DisableTap();
        _bubbleHint.OverrideBubbleHintTemplate(_containerRewardHint, new DataProvider(reward.Rewards), isShowSingleReward: true);
        if (isCollected)
            ShowCollected();
    }

    public async Task OpenAsync(CancellationToken cancellation)
    {
        await _chestView.PlayOpenAnimationAsync(cancellation);
        TellOfCollected();
    }

    private void ShowCollected()
    {
        _chestView.ShowEmptied();
        TellOfCollected();
    }

    private void TellOfCollected()
    {
        _bubbleHint.OverrideBubbleHintTemplate(_collectedHint, null);
        _bubbleHint.HintTextLocaleKey = _collectedHintText;
    }
}
