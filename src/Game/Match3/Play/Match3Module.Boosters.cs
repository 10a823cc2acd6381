using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Boosters and amulets.</summary>
public partial class Match3Module
{
    private readonly Dictionary<IBoosterUnlockRequirementData, IBoosterUnlockRequirement> _boosterRequirements = [];

    /// <summary>New to the player, who has not been told yet, or left before they could read it.</summary>
    private readonly List<int> _boostersToShowUnlockPanel = [];

    private List<IGuiItem> _unlockPanels = [];
    private Func<BaseBoosterConfig, bool>? _isOfKindInPlay;
    private Action? _onAllUnlockedBoostersShown;

    public event Action<int, bool>? OnBoosterUnlockStateChanged;

    public event Action<int, int>? OnBuyBoosterCallback;

    public event Action<int, bool>? OnBoosterFreeStateChanged;

    public bool IsPresentingBoosters => _unlockPanels.Exists(panel => panel.Instance.Exists());

    /// <summary>The amulets chosen for the level.</summary>
    public List<int> StartBombsConfigIds { get; } = [];

    public void OnBuyBooster(int tokenId, int amount)
    {
        foreach (var boosterId in commonMatch3Config.BoostersConfigIds)
        {
            if (commonMatch3Config.GetBoosterConfig(boosterId) is not BoosterConfigWithToken config || config.TokenId != tokenId)
                continue;
            if (!StartBombsConfigIds.Contains(boosterId))
                StartBombsConfigIds.Add(boosterId);
            Guarded.Tell(OnBuyBoosterCallback, boosterId, amount);
            return;
        }
    }

    public void SetBoosterFreeState(int boosterId, bool isFree)
    {
        saveStateProvider.BoosterSave.SetBoosterFree(boosterId, isFree);
        Guarded.Tell(OnBoosterFreeStateChanged, boosterId, isFree);
    }

    public void GiveBoosterOnce(int boosterId)
    {
        if (IsBoosterFree(boosterId))
            return;
        saveStateProvider.BoosterSave.SetBoosterFreeOnce(boosterId);
        SetBoosterFreeState(boosterId, true);
    }

    public void OnFreeBoosterUsed(int boosterId)
    {
        if (saveStateProvider.BoosterSave.IsBoosterFreeOnce(boosterId))
            SetBoosterFreeState(boosterId, false);
    }

    public void SetBoosterUnlockState(int boosterId, bool isUnlock)
    {
        saveStateProvider.BoosterSave.SetBoosterUnlocked(boosterId, isUnlock);
        Guarded.Tell(OnBoosterUnlockStateChanged, boosterId, isUnlock);
    }

    public void ClearSelectedAmulets() => StartBombsConfigIds.Clear();

    public void UnlockAmuletBoostersByRequirements(Action? onAllUnlockedBoostersShowed) =>
        UnlockBoostersByRequirements(config => config is AmuletConfig, onAllUnlockedBoostersShowed);

    public void UnlockNoAmuletBoostersByRequirements(Action? onAllUnlockedBoostersShowed) =>
        UnlockBoostersByRequirements(config => config is not AmuletConfig, onAllUnlockedBoostersShowed);

    public bool IsBoosterUnlocked(int boosterId) => saveStateProvider.BoosterSave.IsBoosterUnlocked(boosterId);

    public bool IsBoosterFree(int boosterId) => saveStateProvider.BoosterSave.IsBoosterFree(boosterId);

    public bool IsBoosterUnlimited(int boosterId) =>
        commonMatch3Config.GetBoosterConfig(boosterId) is AmuletConfig amulet && tokens.IsTokenExistAndPositiveAmount(amulet.UnlimTokenId);

    public bool IsAmuletSelected(int boosterId) => StartBombsConfigIds.Contains(boosterId);

    /// <summary>All at once, one over the other.</summary>
    public void ShowBoostersUnlockPanels()
    {
        if (IsPresentingBoosters)
            return;
        var boosters = _boostersToShowUnlockPanel.FindAll(id => _isOfKindInPlay!(commonMatch3Config.GetBoosterConfig(id)!));
        if (boosters.Count == 0)
        {
            _onAllUnlockedBoostersShown?.Invoke();
            return;
        }
        if (viewStack.CurrentGuiItem.CurrentValue is AbstractView { LayerId: (int)LayersId.Front })
        {
            ShowInPlaceOfWindow(boosters[0]).Forget();
            return;
        }
        var windows = _unlockPanels = boosters.ConvertAll(ShowUnlockPanel);
        foreach (var (below, above) in windows.Zip(windows.Skip(1)))
            above.State.Where(state => state == ViewState.Hiding).Take(1).Subscribe(_ => PresentAgain(below));
        var onAllShown = _onAllUnlockedBoostersShown;
        Observable.CombineLatest(windows.Select(window => window.State))
            .Where(states => states.All(state => state == ViewState.Invisible))
            .Take(1)
            .Subscribe(_ => onAllShown?.Invoke());
    }

    private static void PresentAgain(IGuiItem window)
    {
        // Who leaves takes all of them along.
        if (window.Instance.Exists())
            window.Instance.GetComponent<NewBoosterWindow>()?.PresentAgain();
    }

    private void UnlockBoostersByRequirements(Func<BaseBoosterConfig, bool> isOfKind, Action? onAllUnlockedBoostersShown)
    {
        _onAllUnlockedBoostersShown = onAllUnlockedBoostersShown;
        _isOfKindInPlay = isOfKind;
        foreach (var boosterId in commonMatch3Config.BoostersConfigIds)
        {
            if (IsBoosterUnlocked(boosterId))
                continue;
            if (commonMatch3Config.GetBoosterConfig(boosterId) is not { } config)
            {
                Log.Error("Booster config is null!");
                continue;
            }
            if (!isOfKind(config) || !config.BoosterUnlockRequirements.All(data => GetRequirement(data).CanComplete))
                continue;
            SetBoosterFreeState(boosterId, boosterBalance.GetBalanceItemById(boosterId).IsFreeOnUnlock);
            SetBoosterUnlockState(boosterId, true);
            if (config.CreateHintWindow)
                _boostersToShowUnlockPanel.Add(boosterId);
        }
    }

    private IBoosterUnlockRequirement GetRequirement(IBoosterUnlockRequirementData data)
    {
        if (!_boosterRequirements.TryGetValue(data, out var requirement))
            _boosterRequirements[data] = requirement = requirementFactory.Create(data);
        return requirement;
    }

    /// <summary>Nothing lies above the window before a level of the league. Once it is back, it asks for the next one.</summary>
    private async ValueTask ShowInPlaceOfWindow(int boosterId)
    {
        var (template, data) = DescribeUnlockPanel(boosterId);
        await viewStack.ShowModalView(new ViewData(template, LayersId.Front, data));
        if (!scenes.IsLoading)
            _boostersToShowUnlockPanel.Remove(boosterId);
    }

    private (SceneObject Template, IDataProvider? Data) DescribeUnlockPanel(int boosterId)
    {
        var config = commonMatch3Config.GetBoosterConfig(boosterId)!;
        var template = config.OverrideHintWindow
            ? config.HintWindowOverrideTemplate
            : assets.GetAsset(commonMatch3Config.NewUnlockedBoosterWindowAssetReference);
        return (template!, config is BoosterConfigWithToken withToken ? new DataProvider(tokens.GetTokenById(withToken.TokenId)) : null);
    }

    private IGuiItem ShowUnlockPanel(int boosterId)
    {
        var (template, data) = DescribeUnlockPanel(boosterId);
        var panel = (IGuiItem)gui.ShowView(template, (int)LayersId.Windows, dataProvider: data);
        panel.State.Where(state => state == ViewState.Hiding).Take(1).Subscribe(_ => _boostersToShowUnlockPanel.Remove(boosterId));
        return panel;
    }
}
