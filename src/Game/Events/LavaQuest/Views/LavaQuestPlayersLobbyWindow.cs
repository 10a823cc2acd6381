using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.SystemMessages;
using FloatRange = Engine.FloatRange;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <summary>The others gather, first in crowds and then one by one, and the player comes last. A tap beside it goes on.</summary>
public sealed class LavaQuestPlayersLobbyWindow : FrameworkBehaviour<ILavaQuest>
{
    public const string PLAYERS_COUNT_FORMAT = "{0}/{1}";

    [Inject] private ILavaQuest _model = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ISystemMessages _systemMessages = null!;
    [Inject] private ISound _sound = null!;
    [Inject] private LavaQuestResources _resources = null!;

    /// <summary>In the order in which they fill.</summary>
    [Authored] private List<Transform> _playersPlaceholders = [];
    [Authored] private Text _rewardAmount = null!;
    [Authored] private Text _playersCounter = null!;
    [Authored] private ITweenSequenceData _playerAppearTween = null!;
    [Authored] private ISoundData? _playerAppearSound = null;
    [Authored] private SceneObject _tapToContinue = null!;
    [Authored] private float _startScenarioDelay = 0;

    /// <summary>How much of the crowd is there at the end of the first and of the second phase.</summary>
    [Authored] private int _phase1ThresholdPercent = 60;
    [Authored] private FloatRange _phase1TickDelay = new(0.01f, 0.05f);
    [Authored] private IntRange _phase1PlayersPerTick = new(3, 7);
    [Authored] private int _phase2ThresholdPercent = 90;
    [Authored] private FloatRange _phase2TickDelay = new(0.1f, 0.2f);
    [Authored] private IntRange _phase2PlayersPerTick = new(1, 3);
    [Authored] private FloatRange _phase3TickDelay = new(0.3f, 0.5f);
    [Authored] private IntRange _phase3PlayersPerTick = new(1, 2);

    private readonly RandomSource _random = new((ulong)Device.UtcNow.Ticks);
    private List<PlayerData> _playersToShow = [];
    private int _currentPlayerIndex;
    private int _playersProgress;

    public event Action? OnClosedAfterInternetFailure;

    private int FiguresCount => Math.Min(_playersToShow.Count, _playersPlaceholders.Count);

    protected override void OnWake()
    {
        base.OnWake();
        _playersToShow = [.. _model.GetPlayedPlayers()];
        if (FiguresCount > 0)
            (_playersToShow[0], _playersToShow[FiguresCount - 1]) = (_playersToShow[FiguresCount - 1], _playersToShow[0]);
        _rewardAmount.Value = $"{_model.GetMainRewardCrystals()}";
        ShowCounter();
    }

    protected override void OnStart() => PlayScenario().Quietly().Forget();

    private async ValueTask PlayScenario()
    {
        var outerTap = GetComponent<OuterTapFocus>()!;
        outerTap.IsOuterTapForbidden = true;
        _tapToContinue.SetActive(false);
        await Wait.Seconds(_startScenarioDelay, cancellation: DestroyToken);
        var count = _playersToShow.Count;
        var isGathered =
            await CountTo(Share(_phase1ThresholdPercent), _phase1PlayersPerTick, _phase1TickDelay)
            && await CountTo(Share(_phase2ThresholdPercent), _phase2PlayersPerTick, _phase2TickDelay)
            && await CountTo(count, _phase3PlayersPerTick, _phase3TickDelay);
        if (!isGathered)
        {
            LeaveWithoutInternet();
            return;
        }
        outerTap.IsOuterTapForbidden = false;
        _tapToContinue.SetActive(true);

        int Share(int percent) => (int)MathExtension.RoundWholeNumber(count, percent, digitalNumber: 2) / 100;
    }

    private async ValueTask<bool> CountTo(int target, IntRange playersPerTick, FloatRange tickDelay)
    {
        while (_playersProgress < target)
        {
            if (!_model.IsAvailableInternet)
                return false;
            _playersProgress = Math.Min(_playersProgress + _random.Range(playersPerTick.Min, playersPerTick.Max + 1), target);
            ShowCounter();
            ShowFigures();
            await Wait.Seconds(_random.Range(tickDelay.Min, tickDelay.Max), cancellation: DestroyToken);
        }
        return _model.IsAvailableInternet;
    }

    private void ShowCounter() => _playersCounter.Value = string.Format(PLAYERS_COUNT_FORMAT, _playersProgress, _playersToShow.Count);

    private void ShowFigures()
    {
        for (var standing = _playersProgress * FiguresCount / _playersToShow.Count; _currentPlayerIndex < standing; _currentPlayerIndex++)
        {
            var figure = _instantiator.Create(_resources.LavaPlayerTemplate, _playersPlaceholders[_currentPlayerIndex].SceneObject).RequireComponent<LavaPlayer>();
            figure.Initialize(new PlayerViewData(_playersToShow[_currentPlayerIndex], willDead: false));
            _playerAppearTween.CreateTweenSequence(figure.Transform).Play(0);
            _sound.PlaySound(_playerAppearSound);
        }
    }

    private void LeaveWithoutInternet()
    {
        OnClosedAfterInternetFailure?.Invoke();
        _model.ResetAttempt();
        GetComponent<IView>()?.Hide();
        _systemMessages.ShowNoInternetConnection(needHidePreviousView: false).Forget();
    }
}
