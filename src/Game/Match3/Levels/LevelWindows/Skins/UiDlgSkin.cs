using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Gives a window the look of the level that it is about: harder levels look harder.</summary>
public sealed class UiDlgSkin : Component
{
    [Inject] private ILevelsChart _levelsChart = null!;
    [Inject] private ILevelsBalanceProvider _levelsBalanceProvider = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private ISideCharacterQuestsLauncher _sideCharacterQuestsLauncher = null!;
    [Inject] private IMatch3Module _match3Module = null!;

    [Authored] private bool _updateSkinOnEnable = false;
    [Authored] private List<ElementMaterial> _elementImageMaterial = [];
    [Authored] private List<ElementSprite> _elementImageSprite = [];
    [Authored] private List<ElementText> _elementTextMaterial = [];
    [Authored] private List<ElementActive> _elementActive = [];

    private ISideCharacterQuest? _sideCharacterQuest;

    public void SetSkin()
    {
        var complexity = GetComplexity(GetLevelAsset());
        if (Enum.IsDefined(complexity))
            SetSkinByComplexity(complexity);
        else
            Log.Exception(new InvalidOperationException("Level complexity is unknown"));
    }

    public void SetSkinByComplexity(LevelComplexity complexity)
    {
        foreach (var element in _elementImageMaterial)
            element.Image.Material = GetElementComplexity(element.Data, complexity);
        foreach (var element in _elementImageSprite)
            element.Image.Sprite = GetElementComplexity(element.Data, complexity) ?? element.Image.Sprite;
        foreach (var element in _elementTextMaterial)
            element.Text.Style = GetElementComplexity(element.Data, complexity) ?? element.Text.Style;
        foreach (var element in _elementActive)
            element.Target.SetActive(GetElementComplexity(element.Data, complexity));
    }

    protected override void OnStart()
    {
        _sideCharacterQuest = _sideCharacterQuestsLauncher.TryGetPlayingQuest(out var playing)
            ? playing
            : SceneObject.GetComponentInParents<IPlaySideCharacterQuestLevelWindow>()?.SideCharacterQuest;
        SetSkin();
    }

    protected override void OnEnable()
    {
        if (_updateSkinOnEnable)
            SetSkin();
    }

    private static T? GetElementComplexity<T>(List<ComplexityData<T>> elementComplexityList, LevelComplexity complexity) =>
        elementComplexityList.Find(data => data.Complexity == complexity) is { } found ? found.Data : default;

    private TextAsset? GetLevelAsset()
    {
        if (_match3Module.IsPlaying)
            return _match3Module.CurrentLevelAsset;
        if (_sideCharacterQuest is not null)
            return _levelsChart.GetCurrentLevelAsset(_sideCharacterQuest.PoolId);
        if (_championsTournament is { IsActive: true, CurrentTournamentLevelAsset: { } level })
            return _assets.GetAsset(level.AssetReference);
        return _levelsChart.GetCurrentLevelAssetFromMain();
    }

    private LevelComplexity GetComplexity(TextAsset? levelAsset)
    {
        var balance = _levelsBalanceProvider.DefaultLevelBalance;
        if (levelAsset is null)
            return balance.Complexity;
        var isFound = _sideCharacterQuest is null
            ? _levelsBalanceProvider.TryGetLevelBalanceFromMain(levelAsset, out var found)
            : _levelsBalanceProvider.TryGetLevelBalance(levelAsset, _sideCharacterQuest.BalanceId, out found);
        return isFound ? found.Complexity : balance.Complexity;
    }
}
