using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Ads;

/// <summary>The island's notice board.</summary>
public sealed class HouseAdsResourcesProvider : DataAsset
{
    [Authored] private TemplateReference _page = new();
    [Authored] private int _pagesADay = 6;
    [Authored] private List<HouseAdNotice> _notices = [];

    /// <summary>Shows one notice, and has a <see cref="HouseAdPage"/>.</summary>
    public TemplateReference Page => _page;

    public int PagesADay => _pagesADay;

    public IReadOnlyList<HouseAdNotice> Notices => _notices;
}

/// <summary>What somebody of the island has pinned to the board: a picture, a joke, and a tip that holds.</summary>
public sealed class HouseAdNotice
{
    [Authored] private string _id = "";
    [Authored] private CharacterId _by = default;
    [Authored] private string _mood = "";
    [Authored] private AssetReference<Sprite> _place = new();
    [Authored] private AssetReference<Sprite> _thing = new();
    [Authored] private string _tip = "";
    [Authored] private int _fromLevel = 0;

    /// <summary>Players' files remember it.</summary>
    public string Id => _id;

    public CharacterId By => _by;

    public string Mood => _mood;

    /// <summary>Lies behind them.</summary>
    public IAssetReference<Sprite> Place => _place;

    /// <summary>What the notice is about.</summary>
    public IAssetReference<Sprite> Thing => _thing;

    /// <summary>Before this one nobody knows who wrote it.</summary>
    public int FromLevel => _fromLevel;

    /// <summary>This and the tip are keys of texts.</summary>
    public string Words => $"notice_{Id}";

    public string Tip => _tip;
}
