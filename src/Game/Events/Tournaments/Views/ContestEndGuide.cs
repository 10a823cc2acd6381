using Engine.Reactive;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>Lies on the window of a contest. Who looks at it when time runs out is led on to what they have won.</summary>
public sealed class ContestEndGuide : Component, IDataConsumer
{
    private IInitializableView _view = null!;
    private TournamentAction? _contest;

    private bool IsEndDue => _view.State.CurrentValue == ViewState.Visible && _contest is { IsTimerFinished: true, IsFinished: false, NeedExtraShowWindow: true };

    public void SetData(IDataProvider? dataProvider) => _contest = dataProvider?.GetData<BaseLiveOpsAction>() as TournamentAction;

    protected override void OnStart()
    {
        // The window that the contest ends with is this one, or another.
        if (_contest is null or { IsTimerFinished: true })
            return;
        _view = SceneObject.RequireComponent<IInitializableView>();
        this.Watch(static guide => guide.IsEndDue).Where(isDue => isDue).Subscribe(_ => ShowEnd(_contest)).AddTo(this);
    }

    private void ShowEnd(TournamentAction contest)
    {
        contest.NeedExtraShowWindow = false;
        _view.Hide();
        contest.ShowWindowAsync(new OfferWindowAnalyticsData(""), needWaitForViewStackRelease: false, hidePreviousView: true, LayersId.Main).Forget();
    }
}
