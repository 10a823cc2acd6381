using Engine.UI;
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.OrvatTween;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>A step of the ladder: locked, ready to take, or taken.</summary>
public sealed class CascadeStageElement : FrameworkBehaviour<ICascade>
{
    [Inject] private ICascade _cascade = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private ISound _sound = null!;
    [Inject] private RewardsConstructor _rewardsConstructor = null!;

    [Authored] private Text _target = null!;
    [Authored] private List<CascadeStageReward> _rewards = [];
    [Authored] private SceneObject _goldBack = null!;
    [Authored] private SceneObject _lock = null!;
    [Authored] private SceneObject _collectedMark = null!;
    [Authored] private Button _collectButton = null!;
    [Authored] private ITweenSequenceData? _waitTween = null;
    [Authored] private ITweenSequenceData? _collectTween = null;
    [Authored] private ISoundData? _collectSound = null;

    private int _index;
    private ITweenSequence? _waiting;

    public void Init(int index, ICascadeState state)
    {
        _index = index;
        var step = state.Steps[index];
        _target.Value = $"{step.Target}";
        var rewards = _rewardsConstructor.GetResultReward(step.StepName, step.Rewards).ToList();
        for (var place = 0; place < _rewards.Count; place++)
            _rewards[place].Show(place < rewards.Count ? _tokens.GetTokenById(rewards[place].TokenId) : null, rewards.ElementAtOrDefault(place)?.Amount ?? 0);

        var isGiven = state.IsRewardGiven(index);
        var isReady = !isGiven && state.IsRewardUnlocked(index, state.Collected);
        _goldBack.SetActive(isReady);
        _lock.SetActive(!isGiven && !isReady);
        _collectedMark.SetActive(isGiven);
        _collectButton.Interactable = isReady;
        if (!isReady)
            return;
        _collectButton.Clicked += Collect;
        _waiting = _waitTween?.CreateTweenSequence(Transform).SetLoops(-1).Play(0);
    }

    private void Collect()
    {
        _collectButton.Clicked -= Collect;
        _collectButton.Interactable = false;
        _waiting?.GoToEnd();
        _cascade.GiveReward(_index);
        if (_collectSound is not null)
            _sound.PlaySound(_collectSound);
        _goldBack.SetActive(false);
        _collectedMark.SetActive(true);
        _collectTween?.CreateTweenSequence(_collectedMark.Transform).Play(0);
    }
}

public sealed class CascadeStageReward
{
    [Authored] private SceneObject _place = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Text _amount = null!;

    public void Show(IToken? token, int amount)
    {
        _place.SetActive(token is not null);
        if (token is null)
            return;
        _icon.Sprite = token.Icon;
        _amount.Value = token.ValueToString(amount);
    }
}
