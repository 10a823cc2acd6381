using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>What waited behind this scene is not shown any more. Whatever is still due comes with another visit.</summary>
public sealed class ClearStoryPointEventsQueueAction : FrameworkActionTask<IStoryPointEvents>
{
    [Inject] private IStoryPointEvents _storyPointEvents = null!;

    protected override void OnExecute()
    {
        _storyPointEvents.ClearEvents();
        EndAction();
    }
}
