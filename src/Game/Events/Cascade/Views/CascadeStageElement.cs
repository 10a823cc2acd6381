using Engine.UI;
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>A step of the ladder: locked, ready to take, or taken.</summary>
public sealed class CascadeStageElement : FrameworkBehaviour<ICascade>
{
    [Inject] private ICascade _cascade = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private ISound _sound = null!;
    [Inject] private RewardsConstructor _rewardsConstructor = null!;

    [Authored] private Transform _plate = null!;
    [Authored] private Text _indexText = null!;
    [Authored] private SceneObject _indexBack = null!;
    [Authored] private SceneObject _rewardContainer = null!;
    [Authored] private CascadeRewardTemplates _rewardTemplates = null!;
    [Authored] private SceneObject _goldBack = null!;
    [Authored] private SceneObject _lock = null!;
    [Authored] private SceneObject _collectedMark = null!;
    [Authored] private Button _collectButton = null!;
    [Authored] private UIWaitTapEffect _waitTapEffect = null!;

    [Authored] private BubbleHint _bubbleHint = null!;
    [Authored] private SceneObject _textHintTemplate = null!;
    [Authored] private SceneObject _chestHintTemplate = null!;
    [Authored] private string _lockedHintText = "";
    [Authored] private string _collectedHintText = "";

    [Authored] private ITweenSequenceData _plateReactionTween = null!;
    [Authored] private ITweenSequenceData _hideTween = null!;
    [Authored] private ITweenSequenceData _showTween = null!;
    [Authored] private ISoundData _unlockSound = null!;
    [Authored] private ISoundData _collectSimpleSound = null!;

    private CascadeStageItem? _item;
    private int _index;
    private int _target;
    private List<TokenAmountById> _rewards = [];

    public void Init(int index, CascadeStep step, bool isUnlocked, bool isGiven)
    {
        (_index, _target) = (index, step.Target);
        _indexText.Value = $"{index + 1}";
        _rewards = [.. _rewardsConstructor.GetResultReward(step.StepName, step.Rewards)];
        if (!isGiven)
            _item = _rewardTemplates.Create(_rewards, _rewardContainer, _instantiator);
        _lock.SetActive(!isGiven && !isUnlocked);
        _goldBack.SetActive(!isGiven && isUnlocked);
        _collectedMark.SetActive(isGiven);
        _indexBack.SetActive(isGiven || isUnlocked);
        if (isGiven)
            ShowHint(_textHintTemplate, _localization.GetText(_collectedHintText));
        else if (isUnlocked)
            WaitForTap();
        else
            ShowHint(_rewards.Count > 1 ? _chestHintTemplate : _textHintTemplate, _localization.Format(_lockedHintText, _target));
    }

    /// <summary>The step is reached while the player looks.</summary>
    public async Task ShowLockedToUnlockedAnimationAsync(CancellationToken cancellation)
    {
        _sound.PlaySound(_unlockSound);
        _plateReactionTween.CreateTweenSequence(_plate).Play(0);
        await _hideTween.PlayAsync(_lock.Transform, cancellation);
        cancellation.ThrowIfCancellationRequested();
        _lock.SetActive(false);
        _indexBack.SetActive(true);
        _goldBack.SetActive(true);
        _showTween.CreateTweenSequence(_indexBack.Transform).Play(0);
        WaitForTap();
    }

    public IReadOnlyList<ITransaction> Collect()
    {
        StopWaiting();
        var paid = _cascade.GiveReward(_index, new DataProvider(_rewardContainer.Transform));
        ShowHint(_textHintTemplate, _localization.GetText(_collectedHintText));
        ShowCollectedAsync().Quietly().Forget();
        return paid;
    }

    public void ActivateWaitTapEffect() => _waitTapEffect.Activate(DestroyToken).Quietly().Forget();

    protected override void OnDestroy() => StopWaiting();

    private void WaitForTap()
    {
        _bubbleHint.OverrideBubbleHintTemplate(null, null);
        _collectButton.Clicked += Take;
        // The event pays at its end what was not taken.
        _cascade.OnLaunchFinished += Take;
    }

    private void StopWaiting()
    {
        _collectButton.Clicked -= Take;
        _cascade.OnLaunchFinished -= Take;
    }

    private void ShowHint(SceneObject template, string text)
    {
        _bubbleHint.OverrideBubbleHintTemplate(template, new DataProvider(_rewards));
        _bubbleHint.HintText = text;
    }

    private void Take() => Collect();

    private async ValueTask ShowCollectedAsync()
    {
        _waitTapEffect.Stop(DestroyToken).Quietly().Forget();
        if (_rewards.Count == 1)
            _sound.PlaySound(_collectSimpleSound);
        await _item!.ShowCollectAnimationAsync(DestroyToken);
        DestroyToken.ThrowIfCancellationRequested();
        _item.SceneObject.Destroy();
        _goldBack.SetActive(false);
        _collectedMark.SetActive(true);
        _plateReactionTween.CreateTweenSequence(_plate).Play(0);
        await _showTween.PlayAsync(_collectedMark.Transform, DestroyToken);
    }
}
