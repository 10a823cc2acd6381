using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Makes the button beside it open the quest book.</summary>
public sealed class ShowQuestsAggregatorViewComponent : FrameworkBehaviour<QuestsModule>
{
    [Inject] private QuestsModule _questsModule = null!;

    protected override void OnWake()
    {
        base.OnWake();
        SceneObject.RequireComponent<Button>().Clicked += () => _questsModule.ShowQuestsAggregatorView().Forget();
    }
}
