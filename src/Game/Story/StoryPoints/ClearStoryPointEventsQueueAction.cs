using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

public sealed class ClearStoryPointEventsQueueAction : FrameworkActionTask<IStoryPointEvents>
{
    [Inject] private IStoryPointEvents _storyPointEvents = null!;

    protected override void OnExecute()
    {
        _storyPointEvents.ClearEvents();
        EndAction();
    }
}
