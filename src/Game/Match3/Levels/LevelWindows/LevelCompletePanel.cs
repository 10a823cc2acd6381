using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;
using R3;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Celebrates that all goals are reached, lets the level's crystals fly to their counter, and goes by itself. A tap makes it hurry.</summary>
public sealed partial class LevelCompletePanel : FrameworkBehaviour<IMatch3Scene>, IDataConsumer, IPointerClick
{
    [Inject] private IMatch3Scene _match3Scene = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private ILevelSelectors _levelSelectors = null!;

    [Authored] private LevelSummary _summary = null!;
    [Authored] private QuestGiverIconController? _portrait = null;

    /// <summary>For how long the reward is shown before the player gets it, and when after that the panel goes; both from the panel's start.</summary>
    [Authored] private float _rewardDelay = 0;
    [Authored] private float _hideDelay = 0;

    [Authored] private Transform _crystalSpawnPoint = null!;
    [Authored] private SceneObject _crystalTitle = null!;
    [Authored] private SceneObject _crystalObject = null!;
    [Authored] private Text _crystalAmountText = null!;

    /// <summary>Moves the crystal that is shown; without it the counter has its own.</summary>
    [Authored] private ITweenClipData? _rewardTween = null;

    private LevelResultData _result;
    private Action? _onComplete;
    private bool _isRewardGiven;
    private bool _isCarriedOut;

    /// <summary>The player can't wait, and the panel goes soon.</summary>
    public event Action? OnHurried;

    private IInitializableView View => SceneObject.RequireComponent<IInitializableView>();

    public void SetData(IDataProvider? dataProvider)
    {
        _result = dataProvider?.GetData<LevelResultData>() ?? default;
        _onComplete = dataProvider?.GetData<Action>();
        _match3Scene.Pause(true);
        _crystalAmountText.Value = $"+{_result.RewardTransaction?.Value}";
    }

    public void OnPointerClick(PointerEvent what)
    {
        if (!_isDoublingUndecided)
            View.State.Where(state => state == ViewState.Visible).Take(1).Subscribe(_ => Hurry()).AddTo(this);
    }

    protected override void OnStart()
    {
        _summary.Show(_match3Module.CurrentLevelAsset, null);
        _portrait?.SetupCharacterIconByEmotionData(_levelSelectors.CurrentStartedLevelGoal, isLevelComplete: true).Forget();
        _crystalTitle.SetActive(_match3Module.CanGetGuaranteeCrystalsAward);
        _crystalObject.SetActive(_match3Module.CanGetGuaranteeCrystalsAward);
        if (CanOfferDoubling)
            OfferDoubling().Forget();
        else
            GiveRewardSoon();
    }

    protected override void OnDisable() => _match3Scene.Pause(false);

    /// <summary>The amount has counted since the level was won, so its counter must hear of it, however the panel ends.</summary>
    protected override void OnDestroy() => CarryOut();

    private void Hurry()
    {
        if (_isRewardGiven)
            return;
        GiveReward();
        OnHurried?.Invoke();
    }

    private void GiveRewardSoon() => GameTimer.After(_rewardDelay, GiveReward, owner: this);

    private void GiveReward()
    {
        if (_isRewardGiven)
            return;
        _isRewardGiven = true;
        _claimX2Button?.SceneObject.SetActive(false);
        if (!_match3Module.CanGetGuaranteeCrystalsAward)
        {
            Hide();
            return;
        }
        CarryOut();
        if (_rewardTween is null)
            _crystalObject.SetActive(false);
        GameTimer.After(Math.Max(0, _hideDelay - _rewardDelay), Hide, owner: this);
    }

    private void CarryOut()
    {
        if (_isCarriedOut || _result.RewardTransaction is not { } reward)
            return;
        _isCarriedOut = true;
        ITransaction[] rewards = PayDoubled() is { } bonus ? [reward, bonus] : [reward];
        OnTransactionCompletedCallback onComplete = () => _onComplete?.Invoke();
        _tokens.CarryOut(rewards, new DataProvider(_crystalSpawnPoint, _rewardTween?.CreateTweenClip(_crystalObject.Transform), onComplete));
    }

    private void Hide() => View.Hide();
}
