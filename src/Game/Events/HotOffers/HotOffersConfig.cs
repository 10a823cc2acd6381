using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <summary>What is offered in need, and to whom.</summary>
public sealed record HotOffersConfig
{
    /// <summary>Whether moves are sold that come with each try of a level.</summary>
    public bool IsMovesHotOfferLogicEnabled { get; init; }

    /// <summary>So often the level must be lost before, and again after each purchase.</summary>
    public int FailedM3LevelsForShowingExtraMovesHotOffer { get; init; }

    /// <summary>There are none up to this level.</summary>
    public int HotOffersStartLevel { get; init; }

    public HotOfferBundle[] HotOfferBundles { get; init; } = [];

    /// <summary>Of each kind the first is offered.</summary>
    public HotOffersNamesByCohorts[] HotOffersNamesByCohorts { get; init; } = [];

    /// <summary>They are offered moves however seldom they lost the level.</summary>
    public string[] ExtraMovesHotOfferCohorts { get; init; } = [];

    /// <summary>What is offered together when the moves of a level are over: "hot_offer", or ids of the calendar's entries.</summary>
    public string[] ExtraMovesCarouselOfferTypes { get; init; } = [];
}

public sealed record HotOfferBundle
{
    [JsonProperty("_offerBundle")]
    public OfferBundle OfferBundle { get; init; } = null!;

    [JsonProperty("_hotOfferType")]
    public HotOfferType HotOfferType { get; init; }

    /// <summary>They come with each try of the level until it is won.</summary>
    [JsonProperty("_extraMovesCount")]
    public int ExtraMovesCount { get; init; }
}

public enum HotOfferType
{
    None = 0,

    /// <summary>The gold track of the running pass.</summary>
    BattlePass = 1,
    Simple = 10,

    /// <summary>Lives without end, for a while.</summary>
    Unlims = 20,
    ExtraMoves = 30,
}

/// <param name="HotOfferNames">Bundles, with commas between them.</param>
public sealed record HotOffersNamesByCohorts(string CohortName, string HotOfferNames);

public sealed class HotOffersResourcesProvider : DataAsset
{
    [Authored] private Dictionary<string, DocumentReference<HotOffersConfig>> _configs = [];
    [Authored] private Dictionary<HotOfferType, SceneObject> _views = [];

    /// <summary>Of offers that stand in the bank as well.</summary>
    [Authored] private SceneObject _actionView = null!;
    [Authored] private AssetReference<SceneObject> _extraMovesPurchaseConfirmWindowViewReference = new();

    public IReadOnlyDictionary<string, DocumentReference<HotOffersConfig>> Configs => _configs;

    public SceneObject ActionView => _actionView;

    /// <summary>Also tells of the moves that come with each try.</summary>
    public IAssetReference<SceneObject> ExtraMovesPurchaseConfirmWindowViewReference => _extraMovesPurchaseConfirmWindowViewReference;

    public SceneObject GetInAppViewByHotOfferType(HotOfferType type) => _views[type];
}
