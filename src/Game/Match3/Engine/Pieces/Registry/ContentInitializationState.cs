namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>How far the registry is.</summary>
public enum ContentInitializationState
{
    NotInitialized = 0,
    InitializationStarted = 1,
    InitializedForEditor = 2,
    InitializedForPlayer = 3,
}
