using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Nakama;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.TapToSound.Impl;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>The icon of a race, with the player's place. Once time is up it leads to the prize, or says why there is none yet.</summary>
public class TournamentHudElement : BaseLiveOpsHudElementWithReplenishAnimation
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _scoreText = null!;
    [Authored] private TournamentBubbleHint _hint = null!;
    [Authored] private string _errorLocKey = "";
    [Authored] private string _noInternetKey = "";

    private bool _isWindowInShowingProcess;

    protected RaceAction Race => (RaceAction)Action;

    public override void Init(BaseLiveOpsAction action)
    {
        base.Init(action);
        ShowPlace();
    }

    public override bool NeedShowReplenishAnimation() => Race.ActionReplenishData.HasProgress;

    public override void OnContainerViewStateChanged(ViewState state)
    {
        base.OnContainerViewStateChanged(state);
        if (state == ViewState.Showing)
            ShowPlace();
    }

    protected override int GetReplenishAmount() => Race.ActionReplenishData.ScoreAdd;

    protected override int DefaultTokensAmount() => Race.GetLevelRewardAmountByComplexity(LevelComplexity.Normal);

    protected override bool NeedShowXReward() => Race.LastCompletedLevelComplexity != LevelComplexity.Normal;

    protected override void ResetReplenishData()
    {
        Race.ResetReplenishData();
        ShowPlace();
    }

    protected override void ShowWindow()
    {
        if (_isWindowInShowingProcess || Race.IsFinished)
            return;
        if (!Race.IsTimerFinished || Race.IsBanned || Race.TournamentStateByLastRequest == NakamaTournamentState.OK)
        {
            ShowActionWindow().Forget();
            return;
        }
        Race.UpdateCurrentTournamentData();
        ShowHint(Race.TournamentStateByLastRequest);
    }

    private async Task ShowActionWindow()
    {
        _isWindowInShowingProcess = true;
        try
        {
            await Race.ShowWindowAsync(AnalyticsData, needWaitForViewStackRelease: false, hidePreviousView: true, LayersId.Main);
        }
        finally
        {
            _isWindowInShowingProcess = false;
        }
        Notifier.UpdateView();
    }

    private void ShowPlace()
    {
        _scoreText.SceneObject.SetActive(
            Race.IsQualificationCompleted && Race.TournamentStateByLastRequest is NakamaTournamentState.OK or NakamaTournamentState.NO_INTERNET or NakamaTournamentState.ERROR);
        _scoreText.Value = Race.CurrentTournamentUserRank is { Length: > 0 } rank ? rank : "-";
    }

    private void ShowHint(NakamaTournamentState state)
    {
        if (state == NakamaTournamentState.NO_INTERNET)
            ShowHint(_noInternetKey, TextAlignment.Center);
        else if (state == NakamaTournamentState.ERROR)
            ShowHint(_errorLocKey, TextAlignment.Left);
    }

    private void ShowHint(string key, TextAlignment alignment)
    {
        _hint.Show(_localization.GetText(key), alignment);
        _signalBus.Fire(new HintSignal("tournament_error", "scene", false, "tournament_no_internet"));
    }
}

/// <summary>Opens only when the icon has something to say.</summary>
public sealed class TournamentBubbleHint : HollinOfUsko.Gui.Impl.BubbleHint
{
    public void Show(string text, TextAlignment alignment)
    {
        SetTextAlignment(alignment);
        SetHintText(text);
        base.ShowBubbleHint();
    }

    protected override void ShowBubbleHint()
    {
    }
}

/// <summary>Says when the contest can't be reached, and when the player is not let in.</summary>
public class TournamentNotifier : LiveOpsActionsNotifier
{
    protected override bool IsErrorNotification() => Action is TournamentAction action
        && (action.IsBanned
            || action.CanJoinTournament
                && action.TournamentStateByLastRequest is NakamaTournamentState.NOT_JOINED_WITH_NO_INTERNET or NakamaTournamentState.NOT_JOINED_WITH_ERROR
            || action.IsTimerFinished && action.TournamentStateByLastRequest is NakamaTournamentState.NO_INTERNET or NakamaTournamentState.ERROR);
}
