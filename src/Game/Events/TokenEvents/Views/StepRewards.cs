/*
 * Builds a row of items showing what an event's steps pay. A subclass of StepRewardsView supplies
 * the steps through GetRewardsInfos, and Show replaces the old items with new ones, each set up by
 * its own Init. A step with one reward becomes a StepReward; a step with several uses the chest
 * template, whose StepRewardChest adds a skin and a list of rewards before the common set-up. Both
 * pass the step's state to a StepRewardBubbleHint, which picks the text.
 */
using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;

/// <summary>What a step of an event pays, and where the player stands with it.</summary>
public record StepRewardsInfo(int Index, IReadOnlyList<TokenAmountById> Rewards, bool IsCollected, bool IsCurrent);

/// <summary>What all steps of an event pay, the present one in light.</summary>
public abstract class StepRewardsView : Component
{
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _rewardTemplate = null!;
    [Authored] private SceneObject _chestTemplate = null!;
    [Authored] private SceneObject _rewardContainer = null!;

    /// <summary>Later steps have finer chests.</summary>
    public static TokensChestType GetChestType(int step) =>
        (TokensChestType)Math.Clamp(step + 1, (int)TokensChestType.BpChest1, (int)TokensChestType.BpChest6);

    public void Show()
    {
        // The children are copied first, so that destroying them can't disturb the sequence being
        // walked.
        foreach (var old in _rewardContainer.Children.ToArray())
            old.Destroy();
        // A step without rewards gets no item, so Init can rely on at least one reward. Both
        // templates must carry a StepReward.
        foreach (var info in GetRewardsInfos().Where(info => info.Rewards.Count > 0))
            _instantiator.Create(info.Rewards.Count == 1 ? _rewardTemplate : _chestTemplate, _rewardContainer).RequireComponent<StepReward>().Init(info);
    }

    /// <summary>Where a step's rewards are seen.</summary>
    public Transform? FindStep(int step) => _rewardContainer.Children.ElementAtOrDefault(step)?.Transform;

    protected abstract IEnumerable<StepRewardsInfo> GetRewardsInfos();
}

/// <summary>A step that pays one thing.</summary>
public class StepReward : Component
{
    [Authored] private Text _text = null!;
    [Authored] private SceneObject _currentItemEffect = null!;
    [Authored] private SceneObject _checkImage = null!;
    [Authored] private StepRewardBubbleHint _bubbleHint = null!;
    [Authored] private BubbleHintTokenItem? _reward = null;

    protected StepRewardBubbleHint BubbleHint => _bubbleHint;

    public virtual void Init(StepRewardsInfo rewardsInfo)
    {
        _reward?.SetData(new DataProvider(rewardsInfo.Rewards[0]));
        // Index counts from zero, the label from one: index 0 reads "1".
        _text.Value = $"{rewardsInfo.Index + 1}";
        _checkImage.SetActive(rewardsInfo.IsCollected);
        // A current step that is already collected shows the check mark without the effect.
        _currentItemEffect.SetActive(rewardsInfo is { IsCurrent: true, IsCollected: false });
        _bubbleHint.SetMessage(rewardsInfo.IsCollected, rewardsInfo.IsCurrent);
    }
}

/// <summary>A step that pays several things, which a tap lists.</summary>
public sealed class StepRewardChest : StepReward
{
    [Authored] private ChestTweenView _chest = null!;

    public override void Init(StepRewardsInfo rewardsInfo)
    {
        _chest.SetSkin(StepRewardsView.GetChestType(rewardsInfo.Index));
        BubbleHint.OverrideBubbleHintData(new DataProvider(rewardsInfo.Rewards));
        base.Init(rewardsInfo);
    }
}

public sealed class StepRewardBubbleHint : BubbleHint
{
    [Authored] private string _collectedHintText = "";
    [Authored] private string _currentHintText = "";
    [Authored] private string _lokedHintText = "";

    /// <summary>
    /// Collected wins over current; a step that is neither gets the third text.
    /// </summary>
    public void SetMessage(bool isCollected, bool isCurrent) =>
        SetTextLocaleKey(isCollected ? _collectedHintText : isCurrent ? _currentHintText : _lokedHintText);
}
