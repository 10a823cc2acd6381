using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>The list of what all cards pay.</summary>
public sealed class UskanBingoRewardInfoWindow : Component
{
    [Inject] private IUskanBingo _uskanBingo = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _rewardTemplate = null!;
    [Authored] private SceneObject _chestTemplate = null!;
    [Authored] private SceneObject _rewardContainer = null!;

    /// <summary>Later cards have finer chests.</summary>
    public static TokensChestType GetChestType(int step) =>
        (TokensChestType)Math.Clamp(step + 1, (int)TokensChestType.BpChest1, (int)TokensChestType.BpChest6);

    public void Show()
    {
        foreach (var old in _rewardContainer.Children.ToArray())
            old.Destroy();
        foreach (var info in _uskanBingo.GetRewardsInfos().Where(info => info.Rewards.Count > 0))
            _instantiator.Create(info.Rewards.Count == 1 ? _rewardTemplate : _chestTemplate, _rewardContainer).RequireComponent<UskanBingoReward>().Init(info);
    }
}

/// <summary>A card that pays one thing.</summary>
public class UskanBingoReward : Component
{
    [Authored] private Text _text = null!;
    [Authored] private SceneObject _currentItemEffect = null!;
    [Authored] private SceneObject _checkImage = null!;
    [Authored] private SceneObject _itemBlur = null!;
    [Authored] private UskanBingoRewardBubbleHint _bubbleHint = null!;
    [Authored] private BubbleHintTokenItem? _reward = null;

    protected UskanBingoRewardBubbleHint BubbleHint => _bubbleHint;

    public virtual void Init(UskanBingoRewardsInfo rewardsInfo)
    {
        _reward?.SetData(new DataProvider(rewardsInfo.Rewards[0]));
        _text.Value = $"{rewardsInfo.Index + 1}";
        _checkImage.SetActive(rewardsInfo.IsCollected);
        _currentItemEffect.SetActive(rewardsInfo is { IsCurrent: true, IsCollected: false });
        _itemBlur.SetActive(!rewardsInfo.IsCurrent);
        _bubbleHint.SetMessage(rewardsInfo.IsCollected, rewardsInfo.IsCurrent);
    }
}

/// <summary>A card that pays several things, which a tap lists.</summary>
public sealed class UskanBingoRewardChest : UskanBingoReward
{
    [Authored] private ChestTweenView _chest = null!;

    public override void Init(UskanBingoRewardsInfo rewardsInfo)
    {
        _chest.SetSkin(UskanBingoRewardInfoWindow.GetChestType(rewardsInfo.Index));
        BubbleHint.OverrideBubbleHintData(new DataProvider(rewardsInfo.Rewards));
        base.Init(rewardsInfo);
    }
}

public sealed class UskanBingoRewardBubbleHint : BubbleHint
{
    [Authored] private string _collectedHintText = "";
    [Authored] private string _currentHintText = "";
    [Authored] private string _lokedHintText = "";

    public void SetMessage(bool isCollected, bool isCurrent) =>
        SetTextLocaleKey(isCollected ? _collectedHintText : isCurrent ? _currentHintText : _lokedHintText);
}
