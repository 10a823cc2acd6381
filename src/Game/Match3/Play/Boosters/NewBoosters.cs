using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Opens boosters when their time has come, and presents them to the player.</summary>
public sealed class NewBoosters(
    IMatch3Module match3Module, ICommonMatch3Config commonMatch3Config, IBoosterBalancePart boosterBalance, BoosterUnlockRequirement.Factory requirementFactory,
    ITokens tokens, IGui gui, IViewStack viewStack, IAssets assets, IScenes scenes, ISaveStateProvider saveStateProvider)
{
    private readonly Dictionary<IBoosterUnlockRequirementData, IBoosterUnlockRequirement> _requirements = [];

    private List<IGuiItem> _windows = [];
    private Func<BaseBoosterConfig, bool>? _isOfKindInPlay;
    private Action? _onAllShown;

    public bool ArePresented => _windows.Exists(window => window.Instance.Exists());

    private IList<int> Unread => saveStateProvider.BoosterSave.Unread;

    /// <param name="isOfKind">Others wait, also to be presented.</param>
    /// <param name="onAllShown">Called when the player has read of them all, or there was nothing to read.</param>
    public void Unlock(Func<BaseBoosterConfig, bool> isOfKind, Action? onAllShown)
    {
        _onAllShown = onAllShown;
        _isOfKindInPlay = isOfKind;
        foreach (var boosterId in commonMatch3Config.BoostersConfigIds)
        {
            if (match3Module.IsBoosterUnlocked(boosterId))
                continue;
            if (commonMatch3Config.GetBoosterConfig(boosterId) is not { } config)
            {
                Log.Error("Booster config is null!");
                continue;
            }
            if (!isOfKind(config) || !config.BoosterUnlockRequirements.All(data => GetRequirement(data).CanComplete))
                continue;
            match3Module.SetBoosterFreeState(boosterId, boosterBalance.GetBalanceItemById(boosterId).IsFreeOnUnlock);
            match3Module.SetBoosterUnlockState(boosterId, true);
            if (config.CreateHintWindow)
                Unread.Add(boosterId);
        }
    }

    /// <summary>All at once, one over the other.</summary>
    public void Present()
    {
        if (ArePresented)
            return;
        var boosters = Unread.Where(id => commonMatch3Config.GetBoosterConfig(id) is { } config && _isOfKindInPlay!(config)).ToList();
        if (boosters.Count == 0)
        {
            _onAllShown?.Invoke();
            return;
        }
        if (viewStack.FindLayerForViews() == LayersId.Front)
        {
            PresentInPlaceOfWindow(boosters[0]).Forget();
            return;
        }
        var windows = _windows = boosters.ConvertAll(Present);
        foreach (var (below, above) in windows.Zip(windows.Skip(1)))
            above.State.Where(state => state == ViewState.Hiding).Take(1).Subscribe(_ => PresentAgain(below));
        var onAllShown = _onAllShown;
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

    private IBoosterUnlockRequirement GetRequirement(IBoosterUnlockRequirementData data)
    {
        if (!_requirements.TryGetValue(data, out var requirement))
            _requirements[data] = requirement = requirementFactory.Create(data);
        return requirement;
    }

    /// <summary>Nothing lies above the window before a level of the league. Once it is back, it asks for the next one.</summary>
    private async ValueTask PresentInPlaceOfWindow(int boosterId)
    {
        var (template, data) = Describe(boosterId);
        await viewStack.ShowModalView(new ViewData(template, LayersId.Front, data));
        if (!scenes.IsLoading)
            Unread.Remove(boosterId);
    }

    private IGuiItem Present(int boosterId)
    {
        var (template, data) = Describe(boosterId);
        var window = (IGuiItem)gui.ShowView(template, (int)LayersId.Windows, dataProvider: data);
        window.State.Where(state => state == ViewState.Hiding).Take(1).Subscribe(_ => Unread.Remove(boosterId));
        return window;
    }

    private (SceneObject Template, IDataProvider? Data) Describe(int boosterId)
    {
        var config = commonMatch3Config.GetBoosterConfig(boosterId)!;
        var template = config.OverrideHintWindow
            ? config.HintWindowOverrideTemplate
            : assets.GetAsset(commonMatch3Config.NewUnlockedBoosterWindowAssetReference);
        return (template!, config is BoosterConfigWithToken withToken ? new DataProvider(tokens.GetTokenById(withToken.TokenId)) : null);
    }
}
