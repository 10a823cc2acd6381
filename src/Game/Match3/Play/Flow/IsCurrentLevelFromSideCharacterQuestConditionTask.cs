using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The level belongs to the quest of a side character.</summary>
public sealed class IsCurrentLevelFromSideCharacterQuestConditionTask : FrameworkConditionTask<ISideCharacterQuestsLauncher>
{
    [Inject] private ISideCharacterQuestsLauncher _launcher = null!;

    protected override bool OnCheck() => _launcher.TryGetPlayingQuest(out _);
}
