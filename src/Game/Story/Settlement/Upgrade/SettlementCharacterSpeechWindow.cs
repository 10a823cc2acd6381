/*
 * Spreads the lines said after an upgrade over a fixed set of speech views, the first line to the
 * first view and so on. The provider carries two things, told apart by type: the texts and the
 * building they are about.
 */
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Somebody, or several, are glad about what was built.</summary>
public sealed class SettlementCharacterSpeechWindow : Component, IDataConsumer, IDataConsumer<SettlementCharacterUpgradeData>
{
    /// <summary>One for each line.</summary>
    [Authored] private List<SettlementCharacterSpeechView> speechViews = [];

    public ISettlementBuilding? Building { get; private set; }

    public void SetData(IDataProvider? dataProvider)
    {
        // Set before the texts, because SetData names the building in its error message.
        Building = dataProvider?.GetData<ISettlementBuilding>();
        if (dataProvider?.GetData<SettlementCharacterUpgradeData>() is { } texts)
            SetData(texts);
    }

    public void SetData(SettlementCharacterUpgradeData data)
    {
        var lines = data.UpgradeCompleteDialogue;
        if (lines.Count == 0 || speechViews.Count == 0)
            return;
        // Lines beyond the last view are not shown, and the log tells for which building.
        if (lines.Count > speechViews.Count)
            Log.Error($"Speech views is less than speech datas! Building {Building?.GetBuildingInfo()}");
        for (var i = 0; i < speechViews.Count; i++)
        {
            // With 3 views and 2 lines the third view is hidden.
            speechViews[i].SceneObject.SetActive(i < lines.Count);
            if (i < lines.Count)
                speechViews[i].SetData(lines[i]);
        }
    }
}
