using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Cascades.Impl;

/// <summary>
/// Counts what the player destroys for the event, and shows it where it went. What is there when all goals are reached is paid then, what the
/// final blast brings after it; who loses gets nothing.
/// </summary>
public sealed class CascadeDestroyTargetCounter(
    ICascade cascade,
    IMatch3Module match3Module,
    BaseMatch3SceneSubmodule scene,
    Slots slots,
    ScoreEffectPlayer scoreEffectPlayer,
    IMatch3ResourcesProvider resourcesProvider,
    ILevelRewardDoublingService levelRewardDoublingService) : ICascadeCounter, IInitializable, IDisposable
{
    /// <summary>What a chip on the field and a move that is left are worth on average when nobody watches the final blast.</summary>
    private const float SkippedBlastPerTarget = 0.125f;
    private const float SkippedBlastPerBomb = 1.3f;

    private readonly Dictionary<IExploder, (Slot Slot, int Count)> _exploders = [];
    private SlotContentData _targetData = new();
    private int _defaultCollected;
    private int _collectedMultiplier;
    private int _allTargetsReachedResultCollected;
    private bool _isLevelCounted;

    /// <summary>Whether an event asked for something in this level.</summary>
    public bool IsActive { get; private set; }

    public bool HasProgress => IsActive && ResultCollected > 0;

    public string LostText => $"{ResultCollected}";

    private int ResultCollected => _defaultCollected * _collectedMultiplier;

    private bool CanCollect => _isLevelCounted && match3Module is { IsSessionEnded: false, IsPlaying: true, LevelSession.Value: not null };

    public void Initialize()
    {
        match3Module.OnSessionStart += OnSessionStart;
        match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;
        match3Module.OnSessionEnd += _exploders.Clear;
        match3Module.OnSessionWin += OnSessionWin;
        scene.OnSolutionMatched += OnSolutionMatched;
        scene.OnInitializeExploder += OnInitializeExploder;
        scene.OnExploderKill += OnExploderKill;
        scene.OnSlotContentDestroyedEffectStarted += OnContentDestroyed;
        scene.OnContentReplaced += OnContentReplaced;
        scene.OnFinalBlastSkip += OnFinalBlastSkip;
        cascade.OnLaunchFinished += OnLaunchFinished;
    }

    public void Dispose()
    {
        match3Module.OnSessionStart -= OnSessionStart;
        match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;
        match3Module.OnSessionEnd -= _exploders.Clear;
        match3Module.OnSessionWin -= OnSessionWin;
        scene.OnSolutionMatched -= OnSolutionMatched;
        scene.OnInitializeExploder -= OnInitializeExploder;
        scene.OnExploderKill -= OnExploderKill;
        scene.OnSlotContentDestroyedEffectStarted -= OnContentDestroyed;
        scene.OnContentReplaced -= OnContentReplaced;
        scene.OnFinalBlastSkip -= OnFinalBlastSkip;
        cascade.OnLaunchFinished -= OnLaunchFinished;
    }

    /// <summary>For analytics, which know only red ones.</summary>
    public string? GetFieldCollectedJson()
    {
        var isRed = _targetData.parameters.Exists(parameter => parameter.name == LevelItemAttributes.COLOR && parameter.ItemColor == ItemColor.Red);
        return IsActive && isRed && _defaultCollected > 0 ? $$"""[{"type":"cascade_red","count":{{_defaultCollected}}}]""" : null;
    }

    /// <summary>Events begin between two levels, while this stays.</summary>
    private void OnSessionStart(ILevelSession session)
    {
        _defaultCollected = 0;
        _allTargetsReachedResultCollected = 0;
        cascade.SetLevelRewardAmount(0);
        IsActive = cascade.GetState().IsActive && cascade.Goal == CascadeGoal.DestroyTarget;
        _isLevelCounted = IsActive && cascade.IsCollectEnabled;
        _targetData = cascade.GetTargetData();
        _collectedMultiplier = cascade.GetCollectedMultiplier(session.LevelData.Complexity);
    }

    private void OnAllTargetsIsReached(ILevelSession session)
    {
        if (!IsActive)
            return;
        _allTargetsReachedResultCollected = ResultCollected;
        cascade.AddCollected(ResultCollected);
        cascade.SetLevelRewardAmount(ResultCollected);
    }

    private void OnSessionWin(ILevelSession session)
    {
        if (IsActive)
        {
            var isDoubled = levelRewardDoublingService.IsLevelRewardDoubled;
            var rest = ResultCollected - _allTargetsReachedResultCollected;
            cascade.AddCollected(rest);
            if (isDoubled)
                cascade.AddCollectedAsDoublingBonus(rest);
            // Whoever goes from level to level sees it all at once.
            var (shown, unseen, _) = cascade.GetReplenishData();
            var increase = cascade.Collected - shown;
            cascade.SetReplenishData(new HudReplenishData(shown, Math.Min(unseen + _defaultCollected, increase), increase));
        }
        cascade.SetLevelRewardAmount(0);
        _defaultCollected = 0;
    }

    /// <summary>What was counted is lost with the event, which has paid all it owed.</summary>
    private void OnLaunchFinished()
    {
        _defaultCollected = 0;
        IsActive = _isLevelCounted = false;
        cascade.SetLevelRewardAmount(0);
    }

    private void OnSolutionMatched(MatchData match)
    {
        if (!CanCollect)
            return;
        var count = match.ContentsList.Count(IsTarget);
        if (count == 0)
            return;
        var position = match is { HasBomb: true, CenterSlot: { } center }
            ? center.Transform.Position
            : match.ContentsList.Aggregate(Vector3.Zero, (sum, content) => sum + content.Transform.Position) / match.ContentsList.Count;
        Collect(count, position);
    }

    private void OnInitializeExploder(IExploder exploder, Slot slot) => _exploders[exploder] = (slot, 0);

    /// <summary>Matches tell of all their chips at once, other explosions at their end. Rockets fly too far for that.</summary>
    private void OnContentDestroyed(BaseSlotContent content, HitInfo hit)
    {
        if (!CanCollect || !IsTarget(content))
            return;
        if (hit.Reason == HitReason.Replacement || hit.Exploder is IRocketExploder || (hit.Reason & HitReason.BoosterDamage) != 0)
        {
            ShowScore(1, content.Transform.Position);
            if (hit.Exploder is null)
                _defaultCollected++;
        }
        if (hit.Exploder is { } exploder && _exploders.TryGetValue(exploder, out var known))
            _exploders[exploder] = known with { Count = known.Count + 1 };
    }

    private void OnExploderKill(IExploder exploder)
    {
        if (!_exploders.Remove(exploder, out var known) || known.Count == 0 || !CanCollect)
            return;
        _defaultCollected += known.Count;
        if (exploder is not IRocketExploder)
            ShowScore(known.Count, known.Slot.Transform.Position);
    }

    private void OnContentReplaced(BaseSlotContent content)
    {
        if (CanCollect && IsTarget(content))
            ShowScore(1, content.Transform.Position);
    }

    private void OnFinalBlastSkip()
    {
        if (!CanCollect || _targetData.name != resourcesProvider.DefaultChip.SceneObject.Name)
            return;
        var contents = slots.All.Select(slot => slot.GetTopContent()).OfType<BaseSlotContent>().ToList();
        var bombs = scene.BonusesToCome + contents.Count(content => content is IBomb);
        _defaultCollected += (int)((contents.Count(IsTarget) * SkippedBlastPerTarget + SkippedBlastPerBomb) * bombs);
    }

    private void Collect(int count, Vector3 position)
    {
        _defaultCollected += count;
        ShowScore(count, position);
    }

    private void ShowScore(int score, Vector3 position) =>
        scoreEffectPlayer.ShowScore(position, score, ItemColor.Unknown, 1, cascade.CollectedIconSprite);

    private bool IsTarget(BaseSlotContent content) => content.GetSlotContentData(content.LastSlot!).Equals(_targetData);
}
