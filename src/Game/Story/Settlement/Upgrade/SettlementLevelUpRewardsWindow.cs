/*
 * Leads the player through the rewards of a completed level, page by page. SetData sorts the
 * rewards into two containers and shows the package; each tap calls Advance, which moves _state
 * forward and has Switch exchange the pages. The last step is Close, which gives all rewards
 * through PerksModule and hides the window. OnWake has to run before that, as it prepares the
 * pages and finds the window's own view.
 */
using System.Globalization;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Perks;
using Orvat.HollinOfUsko.Perks.Impl;
using R3;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>
/// The package for a completed level. Each tap goes on: the package is opened, what is special in it is shown by itself, and all of it is the player's.
/// </summary>
public sealed class SettlementLevelUpRewardsWindow : FrameworkBehaviour<PerksModule>, IDataConsumer, IDataConsumer<PerkRewardsData>, IPointerClick
{
    [Inject] private PerksModule _perks = null!;
    [Inject] private ISettlement _settlement = null!;

    [Authored] private Text _levelText = null!;
    [Authored] private SceneObject _defaultRewardsContainer = null!;
    [Authored] private SceneObject _perkRewardsContainer = null!;
    [Authored] private SceneObject _defaultRewardViewTemplate = null!;
    [Authored] private IInitializableView _packedRewardsView = null!;
    [Authored] private IInitializableView _unpackedRewardsView = null!;
    [Authored] private IInitializableView _perkRewardView = null!;

    /// <summary>
    /// Holds one subscription at a time: setting a new one disposes the former, and OnDestroy
    /// disposes the last, so no page is shown after the window is gone.
    /// </summary>
    private readonly SerialDisposable _switching = new();
    private IInitializableView _ownView = null!;
    private RewardViews? _views;
    private PerkRewardsData _data = new(-1, []);
    private WindowState _state;
    private bool _hasPerkPage;
    private bool _isGiven;

    private enum WindowState
    {
        PackedRewardsView = 0,
        UnpackedRewardsView = 1,
        PerkRewardView = 2,
    }

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<PerkRewardsData>() is { Rewards: not null } data)
            SetData(data);
    }

    public void SetData(PerkRewardsData data)
    {
        _data = data;
        _views ??= new RewardViews(_defaultRewardViewTemplate);
        _views.Clear();
        var rewards = data.Rewards.SelectMany(reward => reward.GetRewardViewsData()).ToList();
        // Decides whether there is a third page, and later from which container the rewards are
        // given.
        _hasPerkPage = rewards.Exists(reward => reward.IsMainView);
        foreach (var reward in rewards)
            _views.Add(reward, reward.IsMainView ? _perkRewardsContainer : _defaultRewardsContainer);
        _packedRewardsView.Show();
    }

    public void OnPointerClick(PointerEvent what) => Advance();

    public void SetUnpackedRewardsView() => Switch(_packedRewardsView, _unpackedRewardsView);

    protected override void OnWake()
    {
        base.OnWake();
        _ownView = SceneObject.RequireComponent<IInitializableView>();
        _levelText.Value = _settlement.CurrentSettlementLevel.ToString(CultureInfo.InvariantCulture);
        // All pages start hidden, so that only the Show in SetData brings up the first.
        foreach (var view in new[] { _packedRewardsView, _unpackedRewardsView, _perkRewardView })
            view.Init(ViewState.Invisible);
    }

    protected override void OnDestroy() => _switching.Dispose();

    private void Advance()
    {
        switch (_state)
        {
            case WindowState.PackedRewardsView:
                _state = WindowState.UnpackedRewardsView;
                SetUnpackedRewardsView();
                break;
            case WindowState.UnpackedRewardsView:
                // The state moves on even without a perk page. Advance then calls itself and
                // reaches Close, so the same tap that leaves the opened package also ends the
                // window. If Close refuses because the window is not fully visible, the state
                // stays here and the next tap tries again.
                _state = WindowState.PerkRewardView;
                if (_hasPerkPage)
                    Switch(_unpackedRewardsView, _perkRewardView);
                else
                    Advance();
                break;
            case WindowState.PerkRewardView:
                Close();
                break;
        }
    }

    /// <summary>The next view comes when the former has gone.</summary>
    private void Switch(IInitializableView former, IInitializableView next)
    {
        // Subscribed before Hide, so that a view which vanishes at once is not missed. On a quick
        // second tap the page still waited for is dropped: if the package is only hiding when the
        // perk page is asked for, the opened package is never shown. It is invisible already, and
        // as State gives its current value on subscribing, the perk page comes right away.
        _switching.Disposable = former.State.Where(state => state == ViewState.Invisible).Take(1).Subscribe(_ => next.Show());
        former.Hide();
    }

    private void Close()
    {
        // Rewards are given once, and only while the window is fully visible.
        if (_isGiven || _ownView.State.CurrentValue != ViewState.Visible)
            return;
        _isGiven = true;
        _perks.GiveRewards(_data, new DataProvider((_hasPerkPage ? _perkRewardsContainer : _defaultRewardsContainer).Transform));
        _ownView.Hide();
    }
}
