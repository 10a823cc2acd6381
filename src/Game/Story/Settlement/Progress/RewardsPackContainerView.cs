using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Perks;
using Orvat.HollinOfUsko.Perks.Impl;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>A wrapped package. A tap shows for a moment what is in it.</summary>
public sealed class RewardsPackContainerView : FrameworkBehaviour<PerksModule>, IDataConsumer
{
    [Authored] private IInitializableView _containerView = null!;
    [Authored] private SceneObject _rewardsContainer = null!;
    [Authored] private SceneObject _defaultRewardViewTemplate = null!;
    [Authored] private float timeToShowContainer = 1;
    [Authored] private Button? _hintButton = null;

    /// <summary>Is shown where the package holds something special, the box where it does not.</summary>
    [Authored] private SceneObject? _perkIcon = null;
    [Authored] private SceneObject? _boxIcon = null;

    /// <summary>Beside the package: what that is.</summary>
    [Authored] private SceneObject? _perkView = null;

    private RewardViews? _views;
    private GameTimer? _hiding;
    private bool _canShowHint = true;
    private bool _hasRewards;

    /// <summary>The player has a look.</summary>
    public event Action? OnHintShow;

    public bool CanShowHint
    {
        get => _canShowHint;
        set
        {
            _canShowHint = value;
            RefreshButton();
        }
    }

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<RewardViewData[]>() is { } rewards)
            SetData(rewards);
    }

    public void SetData(RewardViewData[] rewards)
    {
        _views ??= new RewardViews(_defaultRewardViewTemplate);
        _views.Clear();
        _hasRewards = rewards.Length > 0;
        RefreshButton();
        foreach (var reward in rewards)
        {
            _perkIcon?.SetActive(reward.Template is not null);
            _boxIcon?.SetActive(reward.Template is null);
            if (_perkView is not null && reward.Template is not null)
                _views.Add(reward, _perkView);
            _views.Add(reward, _rewardsContainer);
        }
    }

    public void ShowHint()
    {
        _hiding?.Dispose();
        if (_views is not { Count: > 0 })
            return;
        OnHintShow?.Invoke();
        _containerView.Show();
        _hiding = GameTimer.After(timeToShowContainer, _containerView.Hide, owner: this);
    }

    public void ClearViews() => _views?.Clear();

    protected override void OnWake()
    {
        base.OnWake();
        if (_hintButton is not null)
            _hintButton.Clicked += OnClick;
    }

    protected override void OnStart() => _containerView.Init(ViewState.Invisible);

    protected override void OnEnable() => RefreshButton();

    protected override void OnDestroy() => _hiding?.Dispose();

    private void RefreshButton()
    {
        if (_hintButton is not null)
            _hintButton.Interactable = _hasRewards && _canShowHint;
    }

    private void OnClick()
    {
        if (!_canShowHint)
            Log.Error("Unable to show hint");
        else if (_containerView.State.CurrentValue == ViewState.Invisible)
            ShowHint();
    }
}
