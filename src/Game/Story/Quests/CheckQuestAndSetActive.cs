using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Its object is there once a quest is completed, or only until then.</summary>
public sealed class CheckQuestAndSetActive : FrameworkBehaviour<QuestsModule>
{
    [Inject] private QuestsModule _quests = null!;

    [Authored] private QuestId _questId = default;
    [Authored] private bool _invert = false;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is not null)
            SceneObject.SetActive(_quests.IsQuestCompleted((int)_questId) != _invert);
    }
}
