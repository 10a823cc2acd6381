using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Nakama;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Tells how the window was left that sells boosters, once for each time that it was in sight.</summary>
public sealed class DlgQuickBuyAnalyticsComponent : FrameworkBehaviour<IMatch3Module>, IDataConsumer
{
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private ILevelsChart _levelsChart = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private ISideCharacterQuestsLauncher _sideCharacterQuests = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private SignalBus _signalBus = null!;
    [Inject(Optional = true)] private IInAppPurchasesModule? _purchases = null;

    [Authored] private Button _closeButton = null!;
    [Authored] private OuterTapFocus _outerTapFocus = null!;
    [Authored] private BoosterPurchaseWindow _window = null!;

    private string _type = "";
    private bool _wasVisible;
    private bool _isExitRegisteredOnce;

    public void SetData(IDataProvider? dataProvider) => _type = dataProvider?.GetData<IToken>() is { } token ? TokenIdToString((TokenId)token.Id) : "";

    protected override void OnWake()
    {
        base.OnWake();
        _closeButton.Clicked += () => RegisterExit("close");
        _outerTapFocus.OnOuterTapClosed += () => RegisterExit("outside");
        _window.OnAutoHided += () => RegisterExit("auto");
        if (_purchases is not null)
            _purchases.OnCurrentOpenedShopWindowChanged += OnShopOpened;
    }

    /// <summary>Before it a fresh window passes through all its states.</summary>
    protected override void OnStart() => SceneObject.RequireComponent<IInitializableView>().State
        .Where(state => state == ViewState.Visible).Subscribe(_ => _wasVisible = true).AddTo(this);

    protected override void OnEnable() => _isExitRegisteredOnce = false;

    protected override void OnDisable()
    {
        if (_wasVisible)
            RegisterExit("unknown");
        WindowVisit.Take(SceneObject);
        _wasVisible = false;
    }

    protected override void OnDestroy()
    {
        if (_purchases is not null)
            _purchases.OnCurrentOpenedShopWindowChanged -= OnShopOpened;
    }

    private static string TokenIdToString(TokenId id) => id switch
    {
        TokenId.HammerBooster => "hammer",
        TokenId.SquashBooster => "squash",
        TokenId.Rocket => "rocket",
        TokenId.ChargingBonus => "rainbow",
        TokenId.Bombs => "bomb_dynamite",
        TokenId.Bomb => "bomb",
        TokenId.HorizontalBooster => "horizontal_booster",
        TokenId.VerticalBooster => "vertical_booster",
        TokenId.Shuffler => "shuffler",
        _ => throw new ArgumentOutOfRangeException(nameof(id), $"Unable convert tokenId {id} to DlgQuickBuy type"),
    };

    private void OnShopOpened(int shopId)
    {
        if (shopId == _purchases!.GetDefaultShopIdToken((int)TokenId.Crystal))
            RegisterExit("hard_bank");
    }

    private void RegisterExit(string exit)
    {
        if (_isExitRegisteredOnce)
            return;
        _isExitRegisteredOnce = true;
        // Before the first level of a story its window is open, but nobody plays it yet.
        var quest = (_viewStack.TryGetWindowFromViewStack<IPlaySideCharacterQuestLevelWindow>(out var start) ? start.SideCharacterQuest : null)
            ?? (_sideCharacterQuests.TryGetPlayingQuest(out var playing) ? playing : null);
        var info = quest is not null ? "side_quests" : _championsTournament.IsActive ? "league" : "classic";
        _signalBus.Fire(new OnDlgQuickBuyCloseSignal(exit, _type, FindLevel(quest) ?? "undefined", info, WindowVisit.Take(SceneObject)));
    }

    /// <summary>What the booster is for.</summary>
    private string? FindLevel(ISideCharacterQuest? quest)
    {
        if (quest is not null)
        {
            if (_levelsChart.GetCurrentLevelAsset(quest.PoolId) is { } own)
                return $"sq_{quest.Id}_{own.Name}";
            Log.Error($"#DlgQuickBuyAnalyticsComponent.GetQuestCurrentLevelId# no current level asset found for the quest {quest.Id}");
            return null;
        }
        var level = _match3Module.LevelSession.Value?.LevelData.LevelId
            ?? (_championsTournament.IsActive ? _championsTournament.CurrentTournamentLevelAsset?.Name : null) ?? _levelsChart.GetCurrentLevelAssetFromMain()?.Name;
        if (level is null)
            Log.Error("#DlgQuickBuyAnalyticsComponent.GetCurrentLevelId# have not been able to get a name for the current level");
        return level;
    }
}

/// <summary>The window that sells boosters was left.</summary>
/// <param name="Type">What it sold.</param>
/// <param name="Info">The kind of play: "league", "side_quests" or "classic".</param>
public sealed record OnDlgQuickBuyCloseSignal(string Exit, string Type, string LevelId, string Info, WindowVisit Visit);
