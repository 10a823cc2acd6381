using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Ads;

/// <summary>The windows and numbers of all that can be had for ads.</summary>
public sealed class AdsResourcesProvider : DataAsset
{
    [Authored] private DocumentReference<AdsTargetingGroups> _targetingGroups = new();
    [Authored] private DocumentReference<Dictionary<string, LivesForAdsBalance>> _livesBalance = new();
    [Authored] private DocumentReference<Dictionary<string, DailyAdChestBalance>> _chestBalance = new();
    [Authored] private DocumentReference<Dictionary<string, BankAdBalance>> _bankBalance = new();
    [Authored] private DocumentReference<Dictionary<string, ClaimX2Balance>> _doublingBalance = new();
    [Authored] private TemplateReference _awardWindow = new();
    [Authored] private TemplateReference _unavailableWindow = new();
    [Authored] private TemplateReference _chestWindow = new();
    [Authored] private TemplateReference _livesInShop = new();
    [Authored] private TemplateReference _bankTile = new();
    [Authored] private CutsceneDataStruct _chestLesson = new();

    public DocumentReference<AdsTargetingGroups> TargetingGroups => _targetingGroups;

    public DocumentReference<Dictionary<string, LivesForAdsBalance>> LivesBalance => _livesBalance;

    public DocumentReference<Dictionary<string, DailyAdChestBalance>> ChestBalance => _chestBalance;

    public DocumentReference<Dictionary<string, BankAdBalance>> BankBalance => _bankBalance;

    public DocumentReference<Dictionary<string, ClaimX2Balance>> DoublingBalance => _doublingBalance;

    public TemplateReference AwardWindow => _awardWindow;

    /// <summary>There is no ad now.</summary>
    public TemplateReference UnavailableWindow => _unavailableWindow;

    public TemplateReference ChestWindow => _chestWindow;

    /// <summary>The offer of a life in the lives' shop.</summary>
    public TemplateReference LivesInShop => _livesInShop;

    public TemplateReference BankTile => _bankTile;

    public ICutsceneData ChestLesson => _chestLesson;
}
