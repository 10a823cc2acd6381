using Orvat.DeveVudodad.Quests;

namespace Orvat.DeveVudodad.LevelSelectors.Impl;

/// <inheritdoc/>
public sealed class CustomizableLevelUiData : ICustomizableLevelUiData
{
    [Authored, QuestId] private int _questId = 0;
    [Authored] private SceneObject? _targetPreviewCharacterTemplate = null;
    [Authored] private SceneObject? _levelCompleteCharacterTemplate = null;

    public int QuestId => _questId;

    public SceneObject? TargetPreviewCharacterTemplate => _targetPreviewCharacterTemplate;

    public SceneObject? LevelCompleteCharacterTemplate => _levelCompleteCharacterTemplate;
}

public sealed class CustomizableLevelUiDatasContainer : DataAsset
{
    [Authored] private List<CustomizableLevelUiData> _customizableLevelUiDatas = [];

    public IReadOnlyList<CustomizableLevelUiData> CustomizableLevelUiDatas => _customizableLevelUiDatas;
}
