using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>A picture of a story, by its number; the chest behind the last one has none.</summary>
public sealed record FactProgress(int Number, bool IsCompleted);

/// <summary>How far a story has come, in small.</summary>
public sealed class FactProgressItem : Component, IDataConsumer<FactProgress>
{
    [Authored] private SceneObject _compltedObject = null!;
    [Authored] private SceneObject _notCompletedObject = null!;
    [Authored] private SceneObject _rewardObject = null!;
    [Authored] private Text _progress_number = null!;

    public void SetData(FactProgress data)
    {
        var isChest = data.Number == 0;
        _compltedObject.SetActive(data.IsCompleted);
        _notCompletedObject.SetActive(!data.IsCompleted && !isChest);
        _rewardObject.SetActive(isChest);
        _progress_number.Value = $"{data.Number}";
    }
}
