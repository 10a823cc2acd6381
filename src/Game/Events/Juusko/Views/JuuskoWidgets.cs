using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Cheats;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Juusko;

public sealed class JuuskoHudElement : TokenEventHudElement;

public sealed class JuuskoNotifier : LiveOpsActionsNotifier
{
    private const int ManyTokens = 10;

    [Inject] private IJuuskoModel _model = null!;

    protected override bool IsImportantNotification(BaseLiveOpsAction action) =>
        base.IsImportantNotification(action) || _model.IsEventComplete || _model.TokensCount >= ManyTokens;
}

/// <summary>Follows what is shown of a turn, not what it has already brought.</summary>
public sealed class JuuskoTokenCounterView : Component
{
    [Authored] private Text _countText = null!;
    [Authored] private Transform _icon = null!;
    [Authored] private ITweenSequenceData _moreTweenData = null!;

    private int? _shown;

    public void SetValue(int tokensCount)
    {
        _countText.Value = $"{tokensCount}";
        if (tokensCount > _shown)
            _moreTweenData.CreateTweenSequence(_icon).Play(0);
        _shown = tokensCount;
    }
}

public sealed class JuuskoTimerView : Component
{
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;

    [Authored] private TimerCounter _timerCounter = null!;

    protected override void OnStart()
    {
        if (_liveOpsActionsLauncher.TryGetLaunchedLiveOpsAction<JuuskoAction>(out var action))
        {
            _timerCounter.Init(action.Timer);
            _timerCounter.StartTimer();
        }
        else
        {
            _timerCounter.SetInFinishState();
        }
    }
}

/// <summary>Tells once what the event is about, and leads to its board.</summary>
public sealed class JuuskoStartWindow : Component
{
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;

    [Authored] private Button _buttton = null!;

    protected override void OnStart()
    {
        if (_liveOpsActionsLauncher.TryGetLaunchedLiveOpsAction<JuuskoAction>(out var action))
            _buttton.Clicked += () => ShowMainWindowAsync(action).Forget();
        else
            Log.Error("#JuuskoStartWindow# Failed to get JuuskoAction");
    }

    private async Task ShowMainWindowAsync(JuuskoAction action)
    {
        _buttton.Interactable = false;
        await action.ShowMainWindowAsync(SceneObject, new("dlg_start_action", "button", ""));
    }
}

/// <summary>Testers' buttons on the board.</summary>
public sealed class JuuskoCheatsView : CheatComponent<IJuuskoModel>
{
    [Inject] private IJuuskoModelCheats _juusko = null!;
    [Inject] private IJuuskoDice _juuskoDice = null!;

    [Authored] private JuuskoTokenCounterView _tokenCounterView = null!;
    [Authored] private JuuskoRollButtonView _rollButtonView = null!;
    [Authored] private Button _addButton = null!;
    [Authored] private Button _removeButton = null!;
    [Authored] private Button _skipButton = null!;

    /// <summary>From one to six.</summary>
    [Authored] private List<Button> _diceButtons = [];

    protected override void OnWake()
    {
        base.OnWake();
        _addButton.Clicked += () => AddTokens(1);
        _removeButton.Clicked += () => AddTokens(-1);
        _skipButton.Clicked += _juusko.ForceFinishCurrentStep;
        for (var i = 0; i < _diceButtons.Count; i++)
        {
            var value = i + 1;
            _diceButtons[i].Clicked += () => _juuskoDice.OverrideNextValue(value);
        }
    }

    private void AddTokens(int value)
    {
        _juusko.AddTokens(value);
        _tokenCounterView.SetValue(_juusko.TokensCount);
        if (_juusko.CurrentSector is { } sector)
            _rollButtonView.SetState(_juusko.TokensCount, sector.SectorType.Type);
    }
}
