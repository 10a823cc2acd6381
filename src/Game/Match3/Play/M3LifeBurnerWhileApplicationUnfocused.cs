using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Whoever leaves the game in the middle of a level leaves a life, and has it back on returning: closing the game is no way out. Before the first
/// move nothing is lost.
/// </summary>
public sealed class M3LifeBurnerWhileApplicationUnfocused : IInitializable, IDisposable
{
    private readonly IMatch3Module _match3;
    private readonly ITokens _tokens;
    private readonly ISaveStateProvider _saveStateProvider;
    private readonly SignalBus _signalBus;
    private readonly IGameProgressData _gameProgressData;

    /// <summary>Of the life that the last start of the game cost.</summary>
    private readonly OnTokenAmountChangedSignal? _onTokenAmountChangedSignal;

    private bool _isLifeBurn;

    public M3LifeBurnerWhileApplicationUnfocused(
        IMatch3Module match3, ITokens tokens, LastGameSessionDataProvider lastGameSession, ISaveStateProvider saveStateProvider, SignalBus signalBus,
        IGameProgressData gameProgressData, IChampionsTournament championsTournament)
    {
        _match3 = match3;
        _tokens = tokens;
        _saveStateProvider = saveStateProvider;
        _signalBus = signalBus;
        _gameProgressData = gameProgressData;
        if (lastGameSession.IsApplicationOpenAfterExitFromLevel && CanLivesBurn && !saveStateProvider.GameProgressSave.HadUnlimitedLivesOnLastExit)
            _onTokenAmountChangedSignal = new OnTokenAmountChangedSignal(
                -1, (int)TokenId.Life, $"{lastGameSession.ExitLevelId}_{(championsTournament.IsActive ? "league" : "classic")}");
        IsLossUntold = _onTokenAmountChangedSignal is not null;
    }

    /// <summary>The last game ended in the middle of a level, and the player does not know yet what that cost.</summary>
    public bool IsLossUntold { get; set; }

    private bool CanLivesBurn => _gameProgressData.IsPersistentTriggerTypeActivated(PersistentProgressTriggerType.StartBurnLife);

    public void Initialize()
    {
        if (_onTokenAmountChangedSignal is not null)
        {
            if (!_saveStateProvider.GameProgressSave.IsExitLifeTaken)
                AddLife(-1);
            _signalBus.Fire(_onTokenAmountChangedSignal);
        }
        _match3.OnAllTargetsIsReached += ReturnLife;
        _match3.OnSessionFail += ReturnLife;
        ApplicationEvents.FocusChanged += OnFocusChanged;
    }

    public void Dispose()
    {
        _match3.OnAllTargetsIsReached -= ReturnLife;
        _match3.OnSessionFail -= ReturnLife;
        ApplicationEvents.FocusChanged -= OnFocusChanged;
    }

    public void OnBeforeSave(SaveTrigger trigger)
    {
        var progress = _saveStateProvider.GameProgressSave;
        // The newest save must stay the newest, also when the clock was turned back.
        progress.LastSaveTime = Math.Max(Device.UtcNow.Ticks, progress.LastSaveTime + 1);
        progress.HadUnlimitedLivesOnLastExit = CanLivesBurn && _tokens.IsTokenExistAndPositiveAmount((int)TokenId.LivesUnlimited);
        progress.IsExitLifeTaken = _isLifeBurn;
        if (!CanLivesBurn || progress.HadUnlimitedLivesOnLastExit || _isLifeBurn
            || trigger is not (SaveTrigger.ApplicationQuit or SaveTrigger.ApplicationUnfocus)
            || _match3.LevelSession.Value is not { CanBeLost: true } || _match3.IsAllTargetsReached)
            return;
        // Who has none left can't be given one back.
        _isLifeBurn = _tokens.IsTokenExistAndPositiveAmount((int)TokenId.Life);
        AddLife(-1);
        progress.IsExitLifeTaken = true;
    }

    /// <summary>The level may end while the player is away, who need not come back for the life. What a loss costs is taken then.</summary>
    private void ReturnLife(ILevelSession session) => ReturnLife();

    private void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
            ReturnLife();
    }

    private void ReturnLife()
    {
        if (!_isLifeBurn)
            return;
        _isLifeBurn = false;
        AddLife(1);
    }

    private void AddLife(int count) => _tokens.GetTokenById((int)TokenId.Life)!.AddToAmount(count);
}
