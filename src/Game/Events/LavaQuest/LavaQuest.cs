using Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.UserAvatars;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.LiveOps.Impl;

/// <inheritdoc cref="ILavaQuest"/>
public sealed class LavaQuest(
    ISaveStateProvider saveStateProvider, IMatch3Module match3Module, ILastGameSessionDataProvider lastGameSession, IUserProfile userProfile, IAssets assets,
    ITokens tokens, LavaQuestResources resources, IFeatureToggle featureToggle) : ILavaQuest, IInitializable, IDisposable
{
    // Who falls out must neither follow from how a level was played nor change it.
    private readonly RandomSource _random = new((ulong)Device.UtcNow.Ticks);
    private LavaQuestConfig? _config;
    private IReadOnlyList<PlayerData> _playersBeforeLastLevel = [];
    private LavaQuestAnalyticsSnapshot? _analyticsSnapshot;
    private long _eventEndTicks;
    private int _grantedVictoryRewardCrystals;

    public event Action<bool>? OnProgressChanged;

    public int Progress => Save.Progress;

    public bool NeedShowProgress { get; private set; }

    public bool NeedShowHudProgress { get; private set; }

    public bool IsPlayerLose => Save.IsPlayerLose;

    public bool IsRewardReached => Save.IsRewardReached;

    public bool IsRewardGiven => Save.IsRewardGiven;

    public int MaxLevel => _config?.Levels ?? 0;

    public int MaxPlayers => _config?.Players ?? 0;

    public int MaxTargetBotsRest => _config?.GetMaxTargetBotsRest() ?? 0;

    public int TargetWinnersCount => _config is null ? 0 : Math.Clamp(Save.TargetBotsRest + 1, 1, Math.Max(MaxPlayers, 1));

    public bool IsStarted => Save.IsStarted;

    public bool IsInCooldown => GetTimeUntilCooldownEnd() is not null;

    public bool IsAvailableInternet => !resources.IsInternetNeeded || Device.Reachability != NetworkReachability.None;

    public bool IsLastStepReached => IsLastStep(Progress);

    public Guid SessionAnalyticsId => Guid.TryParse(Save.SessionAnalyticsId, out var id) ? id : Guid.Empty;

    public int AttemptNumber => Save.AttemptNumber;

    public LavaQuestAnalyticsSnapshot AnalyticsSnapshot => _analyticsSnapshot ?? new(Progress, GetPlayedPlayers().Count, IsStarted ? TargetWinnersCount : 0);

    /// <summary>Another save may take the place of the first.</summary>
    private ILavaQuestSave Save => saveStateProvider.LavaQuestSave;

    private bool IsRunning => Save is { IsActive: true, IsStarted: true, IsPlayerLose: false, IsRewardReached: false } && _config is not null;

    public void Initialize()
    {
        match3Module.OnSessionStart += OnSessionStart;
        match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;
        match3Module.OnSessionFail += OnSessionFail;
    }

    public void Dispose()
    {
        match3Module.OnSessionStart -= OnSessionStart;
        match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;
        match3Module.OnSessionFail -= OnSessionFail;
    }

    public IReadOnlyList<PlayerData> GetPlayedPlayers()
    {
        var others = Save.GetPlayedOtherPlayersAvatars().Select(avatar => new PlayerData(false, avatar));
        return IsPlayerLose ? [.. others] : [new PlayerData(true, userProfile.AvatarUrl), .. others];
    }

    public IReadOnlyList<PlayerData> GetPlayersBeforeLastLevel() => _playersBeforeLastLevel;

    public void Activate(long eventEndTicks)
    {
        _eventEndTicks = eventEndTicks;
        _config = assets.GetAsset(resources.ConfigProvider)?.Configs.ReadVariant(featureToggle.GetLavaQuestBalance(), nameof(LavaQuest));
        var wasActive = Save.IsActive;
        if (!wasActive)
        {
            (_analyticsSnapshot, _grantedVictoryRewardCrystals) = (null, 0);
            (Save.IsStarted, Save.CooldownEndTicks, Save.SessionAnalyticsId, Save.AttemptNumber) = (false, 0, "", 0);
            MakeOthers();
        }
        Save.IsActive = true;
        _playersBeforeLastLevel = GetPlayedPlayers();
        if (wasActive)
            EndLostRun();
    }

    public void Deactivate()
    {
        Save.ClearSave();
        Save.IsActive = false;
        (NeedShowProgress, NeedShowHudProgress) = (false, false);
    }

    public void SetProgressShowed()
    {
        NeedShowProgress = false;
        if (IsPlayerLose)
            Save.ClearLostQuestData();
    }

    public void Start()
    {
        if (!IsAvailableInternet || _config is null)
            return;
        (_analyticsSnapshot, _grantedVictoryRewardCrystals) = (null, 0);
        userProfile.OverrideEmptyAvatar();
        Save.AttemptNumber++;
        Save.SessionAnalyticsId = Guid.NewGuid().ToString("D");
        (Save.IsStarted, Save.IsPlayerLose, Save.IsRewardReached, Save.IsRewardGiven) = (true, false, false, false);
        (Save.Progress, Save.CooldownEndTicks) = (0, 0);
        MakeOthers();
        _playersBeforeLastLevel = GetPlayedPlayers();
    }

    public bool TryGiveReward(out ITransaction[] transactions, out IReadOnlyList<PlayerData> players)
    {
        (transactions, players) = ([], []);
        if (!IsRewardReached || IsRewardGiven || _config is null)
            return false;
        // The mark goes first: each payment writes the save.
        Save.IsRewardGiven = true;
        var winners = players = GetPlayedPlayers();
        var rewards = _config.Rewards.FirstOrDefault(reward => reward.Players == winners.Count)?.Rewards ?? _config.DefaultRewards;
        _grantedVictoryRewardCrystals = rewards.Where(reward => reward.TokenId == (int)TokenId.Crystal).Sum(reward => reward.Amount);
        transactions =
        [
            .. rewards.Select(reward => tokens.CreateTransaction(
                reward.TokenId, reward.Amount, reward.TokenId == (int)TokenId.Crystal ? "lava_quest_win" : "lava_quest")),
        ];
        foreach (var transaction in transactions)
            tokens.CarryOut(transaction);
        CommitSnapshot();
        return true;
    }

    public void ResetAttempt() => Save.IsStarted = false;

    public ProgressLostData? GetProgressLostData() =>
        IsRunning ? new ProgressLostData(resources.ProgressLostIconSprite, $"{Progress}/{MaxLevel}", ProgressLostStep.Step3, ProgressLostType.LavaQuest) : null;

    public TimeSpan? GetTimeUntilCooldownEnd()
    {
        var left = TimeSpan.FromTicks(Save.CooldownEndTicks - Device.UtcNow.Ticks);
        // What seems to last longer than any does began by a clock that was ahead.
        return Save.CooldownEndTicks > 0 && left > TimeSpan.Zero && left.TotalMinutes <= _config?.CooldownMinutes ? left : null;
    }

    public IReadOnlyList<TokenAmountById> GetMainReward() => _config is { Rewards: [var best, ..] } ? best.Rewards : [];

    public int GetMainRewardCrystals() => GetMainReward().FirstOrDefault(reward => reward.TokenId == (int)TokenId.Crystal)?.Amount ?? 0;

    public int GetGrantedVictoryRewardCrystals() => _grantedVictoryRewardCrystals;

    public void ResetHudReplenishData() => NeedShowHudProgress = false;

    public void SetEventEndTicksForCheat(long eventEndTicks) => _eventEndTicks = eventEndTicks;

    public bool IsLastStep(int stepIndex) => stepIndex == MaxLevel;

    public int GetRandomVisiblePlayersLimit(int step) => _config?.GetRandomVisiblePlayersLimit(Save.TargetBotsRest, step, _random) ?? 0;

    private void MakeOthers()
    {
        if (_config is null)
            return;
        var faces = userProfile.GetVisibleAvatarUrls();
        Save.SetPlayedOtherPlayersAvatars(Enumerable.Range(0, Math.Max(MaxPlayers - 1, 0)).Select(_ => faces[_random.Next(faces.Count)]).ToList());
        Save.TargetBotsRest = _config.GetTargetBotsRestByProbabilities(_random);
    }

    /// <summary>The survivors stay in their order.</summary>
    private void LetOthersFall()
    {
        var others = Save.GetPlayedOtherPlayersAvatars().ToList();
        var row = _config!.GetBotsBalance(Save.TargetBotsRest).GetStep(Progress);
        var rest = Math.Clamp(IsLastStepReached ? Save.TargetBotsRest : _random.Range(row.BotsRestMin, row.BotsRestMax + 1), 0, others.Count);
        while (others.Count > rest)
            others.RemoveAt(_random.Next(others.Count));
        Save.SetPlayedOtherPlayersAvatars(others);
    }

    private void OnSessionStart(ILevelSession session)
    {
        if (IsRunning)
            _playersBeforeLastLevel = GetPlayedPlayers();
    }

    private void OnAllTargetsIsReached(ILevelSession session)
    {
        if (!IsRunning)
            return;
        Save.Progress++;
        Save.IsRewardReached = Progress >= MaxLevel;
        LetOthersFall();
        (NeedShowProgress, NeedShowHudProgress) = (true, true);
        OnProgressChanged?.Invoke(true);
        CommitSnapshot();
    }

    private void OnSessionFail(ILevelSession session)
    {
        if (!IsRunning)
            return;
        Lose();
        NeedShowProgress = true;
        OnProgressChanged?.Invoke(false);
    }

    /// <summary>Who closed the game in a level has lost the run that it was part of. No window shows a fall of the last time.</summary>
    private void EndLostRun()
    {
        if (IsRunning && lastGameSession.IsApplicationOpenAfterExitFromLevel)
            Lose();
        if (!IsPlayerLose)
            return;
        Save.ClearLostQuestData();
        Save.IsStarted = false;
    }

    private void Lose()
    {
        Save.Progress++;
        LetOthersFall();
        Save.IsPlayerLose = true;
        var cooldown = TimeSpan.FromMinutes(_config!.CooldownMinutes).Ticks;
        var now = Device.UtcNow.Ticks;
        // Nobody waits for what ends before.
        Save.CooldownEndTicks = _eventEndTicks <= 0 || cooldown < _eventEndTicks - now ? now + cooldown : 0;
        CommitSnapshot();
    }

    private void CommitSnapshot()
    {
        _analyticsSnapshot = null;
        _analyticsSnapshot = AnalyticsSnapshot;
    }
}
