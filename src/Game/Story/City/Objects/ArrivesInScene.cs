using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Is on its way from the start while a cut scene waits that lets it arrive: nobody sees it there before.</summary>
public sealed class ArrivesInScene : FrameworkBehaviour<IStoryPointEvents>
{
    [Inject] private IStoryPointEvents _events = null!;

    [Authored] private string _cutscene = "";
    [Authored] private Transform _way = null!;

    /// <summary>Where the cut scene takes it over.</summary>
    [Authored] private Vector3 _start = Vector3.Zero;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is not null && (_events.Any(LetsItArrive) || _events.AnyInQueue(LetsItArrive)))
            _way.LocalPosition = _start;
    }

    private bool LetsItArrive(IStoryPointEvent waiting) => waiting.GetDataProvider()?.GetData<ICutsceneData>()?.Name == _cutscene;
}
