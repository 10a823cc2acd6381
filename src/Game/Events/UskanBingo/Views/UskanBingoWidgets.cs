using Engine.UI;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.UskanBingo;

public sealed class UskanBingoTokenCounter : TokenEventCounter<IUskanBingo>;

public sealed class UskanBingoTimer : Component
{
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;

    [Authored] private TimerCounter _timerCounter = null!;

    protected override void OnStart()
    {
        if (_liveOpsActionsLauncher.TryGetLaunchedLiveOpsAction<UskanBingoAction>(out var action))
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

/// <summary>Testers' buttons on the board.</summary>
public sealed class UskanBingoMainCheats : CheatComponent<IUskanBingo>
{
    [Inject] private IUskanBingo _uskanBingo = null!;

    [Authored] private Button _addButton = null!;
    [Authored] private Button _removeButton = null!;
    [Authored] private Button _skipButton = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _addButton.Clicked += () => _uskanBingo.AddTokens(1);
        _removeButton.Clicked += () => _uskanBingo.AddTokens(-1);
        _skipButton.Clicked += _uskanBingo.ForceFinishCurrentStep;
    }
}
