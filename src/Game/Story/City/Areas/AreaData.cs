using Engine.UI;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Assets;
using R3;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>An area of the city as it stands in the scene.</summary>
public sealed class AreaViewData
{
    [Authored] public AreaId AreaId { get; private set; }

    /// <summary>In which the area plays.</summary>
    [Authored] public ChapterId ChapterId { get; private set; }

    [Authored] public List<AreaViewProvider> AreaViewProviders { get; private set; } = [];

    /// <summary>Where the lock floats while the area is closed; without it there is none.</summary>
    [Authored] public Transform? TransformLockPlaceholder { get; private set; }

    /// <summary>The key of a text that says when the area opens.</summary>
    [Authored] public string AreaTextHint { get; private set; } = "";

    [Authored] public AssetReference<Sprite>? AssetReferenceAreaImage { get; private set; }
}

/// <summary>What an area says when it is touched while it is closed.</summary>
public sealed class AreaData : DataAsset
{
    [Authored] public bool UseCustomMessageWindow { get; private set; }

    [Authored] public AssetReference<SceneObject>? CustomMessageWindow { get; private set; }
}

/// <summary>The windows of the areas.</summary>
public sealed class AreasResourcesProvider : DataAsset
{
    [Authored] private Dictionary<AreaId, AreaData> _areas = [];
    [Authored] private AssetReference<SceneObject>? _defaultAreaMessageWindow = null;

    public IEnumerable<AreaId> AreaIds => _areas.Keys;

    [Authored] public AssetReference<SceneObject>? LockIconTemplate { get; private set; }

    public AreaData? GetAreaData(AreaId areaId) => _areas.GetValueOrDefault(areaId);

    public IAssetReference<SceneObject>? MessageWindowOf(AreaId areaId) =>
        GetAreaData(areaId) is { UseCustomMessageWindow: true } own ? own.CustomMessageWindow : _defaultAreaMessageWindow;
}

/// <summary>One piece of an area's art.</summary>
public sealed class AreaViewProvider : Component
{
    [Authored] public AreaView? View { get; private set; }

    /// <summary>What the piece replaces when the area opens.</summary>
    [Authored] public AreaView? PreviousAreaView { get; private set; }

    [Authored] public PointerClickSource? PointerClickObservable { get; private set; }

    /// <summary>Covers the area while it is closed, and goes when it opens.</summary>
    [Authored] public bool IsIndependentArea { get; private set; }
}

/// <summary>Tells others of the clicks that its object takes.</summary>
public sealed class PointerClickSource : Component, IPointerClick
{
    private readonly Subject<PointerEvent> _clicks = new();

    public Observable<PointerEvent> Clicks => _clicks;

    public void OnPointerClick(PointerEvent what) => _clicks.OnNext(what);
}

/// <summary>Where the camera goes when the area opens.</summary>
public sealed class NewUnlockedAreaPosition : Component
{
    [Authored] public Transform? NewAreaPosition { get; private set; }
}
