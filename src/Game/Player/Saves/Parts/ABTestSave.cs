using Orvat.DeveVudodad.Quests;

namespace Orvat.HollinOfUsko.LocalABTest.Data;

public partial class ABTestSave : IQuestEdgeCondition
{
    public string? Condition => CurrentAbTest.Length > 0 ? $"{CurrentVariant}_{CurrentAbTest}" : null;
}
