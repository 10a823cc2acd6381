using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The catalogue of all templates, by name.</summary>
public interface IContentConfig
{
    IReadOnlyCollection<Content.Item> ContentItems { get; }

    ContentTemplates Items { get; }

    /// <summary>A plain copy of the template.</summary>
    T? GetItemByName<T>(string itemName) where T : class;

    T? GetItemByNameWithoutInstance<T>(string itemName) where T : class;

    bool TryGetItemByNameWithoutInstance<T>(string? itemName, [NotNullWhen(true)] out T? item) where T : class;
}

/// <summary>Asks for pools that fill over several frames.</summary>
public interface IContentRemoteConfig
{
    bool NeedPreloadPoolsByRoutine { get; }
}

/// <summary>How many instances of a template are made ahead.</summary>
public enum Pooling
{
    Disable = 0,
    Enable = 1,
    PreloadSlotsCount = 2,
    PreloadHalfSlotsCount = 3,
    PreloadThirdSlotsCount = 4,
    PreloadFourthSlotsCount = 5,
    PreloadFive = 6,
    PreloadTen = 7,
    PreloadFifteen = 8,
    PreloadTwo = 9,
    Preload110PercentSlotsCount = 10,
    PreloadThree = 11,
}

/// <summary>How far the registry is.</summary>
public enum ContentInitializationState
{
    NotInitialized = 0,
    InitializationStarted = 1,
    InitializedForEditor = 2,
    InitializedForPlayer = 3,
}
