/*
 * Shows the reward of one contest stage and plays it out when it is collected. Init asks the model
 * for the stage's rewards and picks the view: the single item for exactly one reward, the chest
 * for several. PlayShowAnimation brings the view in, and PlayCollectAnimation opens or shrinks it,
 * hands the rewards to the giver and then hides it. Both halves depend on the list that Init
 * stores, so Init has to come first.
 */
using Engine.Animation;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>What a part of a stage pays: one thing as it is, several in a chest.</summary>
public sealed class WeeklyContestProgressReward : FrameworkBehaviour<IWeeklyContestModel>
{
    /// <summary>What lies there shrinks while its larger self grows out of it.</summary>
    private const float SecondsToLeave = 0.15f;

    [Inject] private ISound _sound = null!;
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private BubbleHintTokenItem _singleReward = null!;
    [Authored] private ChestSkeletalView _chestSkeletalView = null!;
    [Authored] private BubbleHint _bubbleHint = null!;
    [Authored] private ITweenSequenceData _showTweenSequenceData = null!;
    [Authored] private ITweenSequenceData _hideTweenSequenceData = null!;
    [Authored] private ISoundData? _collectSoundData = null;
    [Authored] private float _delayBetweenOpenChestAndCollectRewards = 0.4f;
    [Authored] private float _oneRewardFlyFromChestDuration = 0.25f;
    [Authored] private RewardGiver _rewardGiver = null!;
    [Authored] private SceneObject _containerRewardHint = null!;

    /// <summary>Where the reward itself is to be seen.</summary>
    [Authored] private SceneObject _singleRewardHint = null!;
    [Authored] private string _rewardLocalKey = "";

    private IReadOnlyList<TokenAmountById> _rewards = [];

    public void Init(WeeklyContestStageRewardsData rewardsData, int stageNumber)
    {
        _rewards = _weeklyContestModel.GetRewardForStage(rewardsData);
        // With an empty list both this line and the next one switch their view off, so nothing
        // lies there.
        _singleReward.SceneObject.SetActive(_rewards.Count == 1);
        _chestSkeletalView.SceneObject.SetActive(_rewards.Count > 1);
        // The skin follows the stage: its number plus one, held between BpChest1 and BpChest6, so
        // stages beyond the last chest keep that chest. An empty list comes this way too, but then
        // the chest is hidden.
        if (_rewards.Count == 1)
            _singleReward.SetData(new DataProvider(_rewards[0]));
        else
            _chestSkeletalView.SetSkin((TokensChestType)Math.Clamp(stageNumber + 1, (int)TokensChestType.BpChest1, (int)TokensChestType.BpChest6));
        _bubbleHint.OverrideBubbleHintTemplate(_rewards.Count == 1 ? _singleRewardHint : _containerRewardHint, new DataProvider(_rewards));
        // The hint names what is still missing, never less than 0: a target of 50 with 30 tokens
        // gives 20, with 60 tokens it gives 0.
        _bubbleHint.HintText = _localization.Format(_rewardLocalKey, Math.Max(rewardsData.TargetProgress - _weeklyContestModel.Tokens, 0));
    }

    public void PlayShowAnimation() => _showTweenSequenceData.CreateTweenSequence(Transform).Play(0);

    public async ValueTask PlayCollectAnimation(CancellationToken cancellation)
    {
        _bubbleHint.DisableHint();
        if (_rewards.Count > 1)
        {
            _chestSkeletalView.PlayOpenAnimation();
            await Wait.Seconds(_delayBetweenOpenChestAndCollectRewards, cancellation: cancellation);
        }
        else
        {
            _singleReward.Transform.ScaleTo(0, SecondsToLeave).Play();
        }
        if (_collectSoundData is not null)
            _sound.PlaySound(_collectSoundData);
        // One transaction for each reward, only to be shown flying; nothing in this method adds to
        // a balance.
        _rewardGiver.InitializeReward<ITransaction>([.. _rewards.Select(reward => new Transaction(reward.TokenId, reward.Amount))]);
        _rewardGiver.ShowReward();
        // Leaves one flight for each reward and one more before the view is hidden: three rewards
        // at 0.25 seconds make 1 second.
        await Wait.Seconds(_oneRewardFlyFromChestDuration * (_rewards.Count + 1), cancellation: cancellation);
        await _hideTweenSequenceData.PlayAsync(_chestSkeletalView.Transform, cancellation);
    }
}
