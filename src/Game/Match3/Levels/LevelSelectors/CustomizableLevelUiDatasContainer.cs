namespace Orvat.DeveVudodad.LevelSelectors.Impl;

public sealed class CustomizableLevelUiDatasContainer : DataAsset
{
    [Authored] private List<CustomizableLevelUiData> _customizableLevelUiDatas = [];

    public IReadOnlyList<CustomizableLevelUiData> CustomizableLevelUiDatas => _customizableLevelUiDatas;
}
