using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.SystemMessages;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <summary>Where a run begins, or tells how long the next one takes.</summary>
public sealed class LavaQuestStartWindow : FrameworkBehaviour<ILavaQuest>, IDataConsumer
{
    [Inject] private ILavaQuest _model = null!;
    [Inject] private ISystemMessages _systemMessages = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private LavaQuestResources _resources = null!;

    [Authored] private TimerCounter _eventTimer = null!;
    [Authored] private TimerCounter _cooldownTimer = null!;
    [Authored] private Button _startButton = null!;

    /// <summary>What is seen when a run may begin, and when not yet.</summary>
    [Authored] private List<SceneObject> _start = [];
    [Authored] private List<SceneObject> _cooldown = [];

    private readonly LavaQuestCooldownTimer _cooldownTimerImpl = new();
    private LavaQuestAction? _lavaQuestAction;

    public event Action? OnQuestRunStarted;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<LavaQuestAction>() is not { } action)
            return;
        _lavaQuestAction = action;
        _eventTimer.Init(action.Timer);
        _eventTimer.StartTimer();
        _cooldownTimer.Init(_cooldownTimerImpl);
        _cooldownTimer.StartTimer();
        UpdateState();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _startButton.Clicked += () => StartQuestAsync().Quietly().Forget();
    }

    protected override void OnUpdate() => UpdateState();

    private void UpdateState()
    {
        if (_lavaQuestAction is { IsFinished: true })
        {
            GetComponent<IView>()?.Hide();
            return;
        }
        var left = _model.GetTimeUntilCooldownEnd();
        if (left is { } time && (int)time.TotalSeconds != (int)_cooldownTimerImpl.CurrentValue.TotalSeconds)
            _cooldownTimerImpl.SetCooldownTime(left);
        _start.ForEach(part => part.SetActive(left is null));
        _cooldown.ForEach(part => part.SetActive(left is not null));
    }

    private async ValueTask StartQuestAsync()
    {
        if (_lavaQuestAction is not { } action)
            return;
        if (!_model.IsAvailableInternet)
        {
            await _systemMessages.ShowNoInternetConnection(needHidePreviousView: true);
            return;
        }
        _startButton.Interactable = false;
        _model.Start();
        OnQuestRunStarted?.Invoke();
        var origin = new OfferWindowAnalyticsData("inner", "", "");
        await _viewStack.ShowModalView(new ViewData(_resources.PlayersLobbyWindow, LayersId.Main, new DataProvider(action, origin)), false);
        await action.ShowMainWindowAsync(SceneObject, origin);
    }
}
