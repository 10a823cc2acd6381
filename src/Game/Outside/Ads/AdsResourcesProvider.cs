using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Ads;

/// <summary>The windows and numbers of all that can be had for ads.</summary>
public sealed class AdsResourcesProvider : DataAsset
{
    [Authored] private TextAssetReference _targetingGroups = new();
    [Authored] private TextAssetReference _livesBalance = new();
    [Authored] private TextAssetReference _chestBalance = new();
    [Authored] private TextAssetReference _bankBalance = new();
    [Authored] private TextAssetReference _doublingBalance = new();
    [Authored] private TemplateReference _awardWindow = new();
    [Authored] private TemplateReference _unavailableWindow = new();
    [Authored] private TemplateReference _chestWindow = new();
    [Authored] private TemplateReference _livesInShop = new();
    [Authored] private TemplateReference _bankTile = new();
    [Authored] private CutsceneDataStruct _chestLesson = new();

    public TextAssetReference TargetingGroups => _targetingGroups;

    public TextAssetReference LivesBalance => _livesBalance;

    public TextAssetReference ChestBalance => _chestBalance;

    public TextAssetReference BankBalance => _bankBalance;

    public TextAssetReference DoublingBalance => _doublingBalance;

    public TemplateReference AwardWindow => _awardWindow;

    /// <summary>There is no ad now.</summary>
    public TemplateReference UnavailableWindow => _unavailableWindow;

    public TemplateReference ChestWindow => _chestWindow;

    /// <summary>The offer of a life in the lives' shop.</summary>
    public TemplateReference LivesInShop => _livesInShop;

    public TemplateReference BankTile => _bankTile;

    public ICutsceneData ChestLesson => _chestLesson;
}
