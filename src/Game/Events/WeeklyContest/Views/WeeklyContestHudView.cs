using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>The icon of the contest, with the player's rank and place. Whoever comes home hears which task paid, and who overtook whom.</summary>
public sealed class WeeklyContestHudView : LiveOpsActionView, IHudElementWithReplenishAnimation
{
    [Inject] private IWeeklyContestModel _weeklyContestModel = null!;

    [Authored] private string _analyticsFromData = "";
    [Authored] private WeeklyContestHintActivity _hintActivity = null!;
    [Authored] private WeeklyContestHintChangePlace _hintChangePlace = null!;

    /// <summary>One for each stage.</summary>
    [Authored] private List<SceneObject> _stageObjects = [];
    [Authored] private Text _placeText = null!;

    protected override OfferWindowAnalyticsData AnalyticsData => base.AnalyticsData with { From = _analyticsFromData, TargetType = null };

    private WeeklyContestAction Contest => (WeeklyContestAction)Action;

    /// <summary>There is something to take in the window.</summary>
    private bool IsOpenStateDue => _weeklyContestModel.GetReachedProgressRewardsCountSinceLastVisible() > 0;

    public override void Init(BaseLiveOpsAction action)
    {
        base.Init(action);
        _weeklyContestModel.OnAddTokens += OnAddTokens;
        Contest.OnBoardChanged += OnBoardChanged;
        OnAddTokens(0);
    }

    public bool NeedShowReplenishAnimation() => _hintActivity.NeedShow() || _hintChangePlace.NeedShow();

    public void PlayReplenishAnimation() => ShowHints().Quietly().Forget();

    public override void OnContainerViewStateChanged(ViewState state)
    {
        base.OnContainerViewStateChanged(state);
        if (state == ViewState.Showing)
            UpdateState();
    }

    protected override void UpdateState()
    {
        if (IsOpenStateDue)
            HudIconStateChanger.SetState(HudIconState.Open);
        else
            base.UpdateState();
    }

    protected override void OnEnable() => ShowPlace();

    protected override void OnRelease()
    {
        _weeklyContestModel.OnAddTokens -= OnAddTokens;
        Contest.OnBoardChanged -= OnBoardChanged;
        base.OnRelease();
    }

    private void OnAddTokens(int added)
    {
        var stage = _weeklyContestModel.StagesData.ToList().IndexOf(_weeklyContestModel.GetStageData(_weeklyContestModel.Tokens)!);
        for (var i = 0; i < _stageObjects.Count; i++)
            _stageObjects[i].SetActive(i == stage);
        ShowPlace();
    }

    private void OnBoardChanged()
    {
        ShowPlace();
        Notifier.UpdateView();
    }

    private void ShowPlace()
    {
        var place = _weeklyContestModel.GetCurrentUserPlaceByLocalScore();
        _placeText.SceneObject.SetActive(place > 0);
        _placeText.Value = place.ToString(CultureInfo.CurrentCulture);
    }

    private async ValueTask ShowHints()
    {
        await _hintActivity.CheckHint();
        await _hintChangePlace.CheckHint();
    }
}
