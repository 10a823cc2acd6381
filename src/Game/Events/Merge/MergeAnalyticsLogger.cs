using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeAnalyticsLogger"/>
public sealed class MergeAnalyticsLogger : IMergeAnalyticsLogger
{
    private const string BOARD_DLG_TYPE = "board";
    private const string COLLECTIONS_DLG_TYPE = "collections";
    private const string NO_TOKENS_DLG_TYPE = "no_tokens";
    private const string COLLECTIONS_INFO_DLG_TYPE = "collections_info";
    private const string COLLECTIONS_PROGRESS_DLG_TYPE = "collections_progress";
    private const string COLLECTIONS_COMPLETED_DLG_TYPE = "collections_completed";
    private const string MERGE_INFO_DLG_TYPE = "merge_info";
    private const string INFO_SHREDDER_DLG_TYPE = "info_shredder";
    private const string MERGE_PASS_DLG_TYPE = "merge_pass";
    private const string FINAL_REWARD_DLG_TYPE = "final_reward";

    private readonly IMergeCollection _collection;
    private readonly IMergeRewards _rewards;
    private readonly ITokens _tokens;
    private readonly ILiveOpsActionLauncher _launcher;
    private readonly SignalBus _signalBus;

    private readonly MergeCardsCount _newCards = new();
    private readonly MergeCardsCount _mergedCards = new();
    private readonly MergeCardsCount _removedCards = new();
    private readonly MergeCardsCount _returnedCards = new();

    private string? _dlgType;
    private string? _prevDlgType;
    private MergeDlgInfo? _lastDlgInfo;
    private int _stepTime;

    /// <summary>The market may end before its window does.</summary>
    private string _actionName = "";
    private IDisposable? _timer;

    public MergeAnalyticsLogger(
        ICardsCollector cardsCollector, IMergeCollection collection, IMergeTrash trash, IMergeRewards rewards, ITokens tokens, ILiveOpsActionLauncher launcher,
        SignalBus signalBus)
    {
        (_collection, _rewards, _tokens, _launcher, _signalBus) = (collection, rewards, tokens, launcher, signalBus);
        cardsCollector.OnCardSpawn += _newCards.Add;
        cardsCollector.OnCardCreate += OnCardCreate;
        trash.OnCardRemoved += _removedCards.Add;
        trash.OnCardReturned += _returnedCards.Add;
    }

    public void StartDlg()
    {
        _timer?.Dispose();
        _timer = GameTimer.Every(1, () => _stepTime++);
        _actionName = _launcher.GetLaunchedLiveOpsAction<MergeAction>()?.GetCalendarActionName() ?? "";
        OpenBoard();
    }

    public void OpenBoard() => Change(BOARD_DLG_TYPE);

    public void OpenCollection() => Change(COLLECTIONS_DLG_TYPE);

    public void OpenNoTokens() => Change(NO_TOKENS_DLG_TYPE);

    public void OpenCollectionInfo() => Change(COLLECTIONS_INFO_DLG_TYPE);

    public void OpenMergeInfo() => Change(MERGE_INFO_DLG_TYPE);

    public void OpenCollectionsProgress(MergeDlgInfo dlgInfo) => Change(COLLECTIONS_PROGRESS_DLG_TYPE, dlgInfo);

    public void OpenCollectionsCompleted(MergeDlgInfo dlgInfo) => Change(COLLECTIONS_COMPLETED_DLG_TYPE, dlgInfo);

    public void OpenInfoShredder() => Change(INFO_SHREDDER_DLG_TYPE);

    public void OpenMergePass() => Change(MERGE_PASS_DLG_TYPE);

    public void OpenFinalReward() => Change(FINAL_REWARD_DLG_TYPE);

    public void BackToPrevDlgType() => Change(_prevDlgType);

    public void CloseDlg()
    {
        Change(null);
        _timer?.Dispose();
        _timer = null;
    }

    private void OnCardCreate(CardData card)
    {
        _newCards.Add(card);
        var merged = card with { Level = card.Level - 1 };
        _mergedCards.Add(merged);
        _mergedCards.Add(merged);
    }

    private void Change(string? dlgType, MergeDlgInfo? dlgInfo = null)
    {
        if (_dlgType is not null)
            Tell(_dlgType);
        (_prevDlgType, _dlgType, _lastDlgInfo, _stepTime) = (_dlgType, dlgType, dlgInfo, 0);
        _newCards.Clear();
        _mergedCards.Clear();
        _removedCards.Clear();
        _returnedCards.Clear();
    }

    private void Tell(string dlgType)
    {
        var isBoard = dlgType == BOARD_DLG_TYPE;
        _signalBus.Fire(new OnDlgMergeSignal(
            dlgType,
            _tokens.GetTokenById((int)TokenId.Merge)?.Amount.CurrentValue ?? 0,
            dlgType != FINAL_REWARD_DLG_TYPE ? "" : _collection.IsAllCollectionsCompleted() ? "collect" : "check",
            isBoard ? _newCards.ToString() : "",
            isBoard ? _mergedCards.ToString() : "",
            isBoard ? _removedCards.ToString() : "",
            isBoard ? _returnedCards.ToString() : "",
            GetCollectionInfo(),
            _rewards.GetCurrentMilestoneIndex(),
            _stepTime,
            _actionName));
    }

    private string GetCollectionInfo()
    {
        if (_lastDlgInfo is not { CollectionId: var id })
            return "";
        var maxLevel = _collection.TryGetMaxCardLevelInCollection(id, out var level) ? level + 1 : 0;
        return $"{{'collection_id': {id + 1}, 'max_lvl': {maxLevel}}}";
    }

    /// <summary>How many cards of which kind. Texts count shelves and levels from 1.</summary>
    private sealed class MergeCardsCount
    {
        private readonly List<CardData> _cards = [];

        public void Add(CardData card) => _cards.Add(card);

        public void Clear() => _cards.Clear();

        public override string ToString() => _cards.Count == 0 ? "" : $"[{string.Join(", ", _cards.GroupBy(card => card.Collection).Select(Write))}]";

        private static string Write(IGrouping<int, CardData> collection) => $"{{'collection_id': {collection.Key + 1}"
            + string.Concat(collection.GroupBy(card => card.Level).OrderBy(level => level.Key).Select(level => $", 'lvl{level.Key + 1}': {level.Count()}")) + "}";
    }
}
