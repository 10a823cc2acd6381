namespace Orvat.DeveVudodad.LevelSelectors.Impl;

/// <summary>The characters that a quest puts into the interface of its levels.</summary>
public interface ICustomizableLevelUiData
{
    SceneObject? TargetPreviewCharacterTemplate { get; }

    SceneObject? LevelCompleteCharacterTemplate { get; }
}
