using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>No further level of the side character's quest waits.</summary>
public sealed class IsCurrentStartedSideCharacterQuestComplete : FrameworkConditionTask<ISideCharacterQuestsLauncher>
{
    [Inject] private ISideCharacterQuestsLauncher _launcher = null!;

    protected override bool OnCheck() => !_launcher.TryGetPlayingQuest(out var quest) || quest.IsStageCompleted();
}
