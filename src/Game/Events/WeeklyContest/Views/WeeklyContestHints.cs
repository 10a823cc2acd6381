using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>A bubble beside the icon that comes by itself and goes after a moment.</summary>
public abstract class WeeklyContestHint : FrameworkBehaviour<IWeeklyContestModel>
{
    [Inject] private ISound _sound = null!;

    [Authored] private TweenView _hintView = null!;
    [Authored] private PopupWindowPositioner? _positioner = null;
    [Authored] private float _delayBeforeHide = 2;
    [Authored] private ISoundData? _showSoundData = null;

    private CancellationTokenSource? _cts;

    [Inject]
    protected IWeeklyContestModel Model { get; private set; } = null!;

    public abstract bool NeedShow();

    /// <summary>Ends when the bubble goes.</summary>
    public async ValueTask CheckHint()
    {
        if (!NeedShow())
            return;
        _cts = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        FillView();
        if (_showSoundData is not null)
            _sound.PlaySound(_showSoundData);
        _hintView.Show();
        _positioner?.UpdatePosition(_cts.Token).Quietly().Forget();
        try
        {
            await Wait.Seconds(_delayBeforeHide, cancellation: _cts.Token);
            _hintView.Hide();
        }
        finally
        {
            MarkAsShown();
        }
    }

    protected override void OnWake()
    {
        base.OnWake();
        _hintView.Init(ViewState.Invisible);
    }

    protected override void OnDisable()
    {
        _cts?.Cancel();
        _hintView.OrNone()?.DisableView();
    }

    protected abstract void FillView();

    protected abstract void MarkAsShown();
}

/// <summary>Shows the task that has paid.</summary>
public sealed class WeeklyContestHintActivity : WeeklyContestHint
{
    [Authored] private EventChallengesViewConfig _config = null!;
    [Authored] private Image _icon = null!;

    public override bool NeedShow() => Model.NeedShowLastCompletedTask(out _);

    protected override void FillView()
    {
        Model.NeedShowLastCompletedTask(out var taskName);
        _icon.Sprite = _config.GetViewData(taskName)?.Sprite;
    }

    protected override void MarkAsShown() => Model.MarkLastCompletedTaskAsShowed();
}

/// <summary>Tells of a new place: whom the player let pass, or how high they are now.</summary>
public sealed class WeeklyContestHintChangePlace : WeeklyContestHint
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _text = null!;
    [Authored] private string _losePlaceLocalKey = "";
    [Authored] private string _upPlaceLocalKey = "";

    /// <summary>The first place that there is is no change.</summary>
    public override bool NeedShow()
    {
        if (Model.NeedShowChangePlaceHint(out _))
            return true;
        if (Model.LastVisibleCurrentUserPlaceInHud == 0)
            Model.UpdateLastVisibleHudPlace();
        return false;
    }

    protected override void FillView()
    {
        Model.NeedShowChangePlaceHint(out var playerName);
        var place = Model.GetCurrentUserPlaceByLocalScore();
        _text.Value = Model.LastVisibleCurrentUserPlaceInHud < place
            ? _localization.Format(_losePlaceLocalKey, playerName)
            : _localization.Format(_upPlaceLocalKey, place);
    }

    protected override void MarkAsShown() => Model.UpdateLastVisibleHudPlace();
}
