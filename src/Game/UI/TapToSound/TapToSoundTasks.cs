/*
 * Lets graphs show and hide the sound offer through TapToSoundModule. Each task does its work
 * within OnExecute and then calls EndAction, also when it found nowhere to put the button.
 */
using Engine.Graphs;
using Engine.UI;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.TapToSound.Impl;

/// <summary>Offers sound while a cut scene plays, which is half as funny without.</summary>
public sealed class ShowTapToSoundActionTask : FrameworkActionTask<TapToSoundModule>
{
    [Inject] private TapToSoundModule _tapToSoundModule = null!;

    protected override void OnExecute()
    {
        // Without an agent, a scene or a canvas no offer is made, and no skipped occasion is used
        // up.
        if (Agent?.Scene?.Find<Canvas>() is { } canvas)
            _tapToSoundModule.ShowTapToSoundButton(canvas.Transform);
        EndAction();
    }
}

/// <summary>
/// Does no harm when no button is there, as the module then has nothing to hide.
/// </summary>
public sealed class HideTapToSoundActionTask : FrameworkActionTask<TapToSoundModule>
{
    [Inject] private TapToSoundModule _tapToSoundModule = null!;

    protected override void OnExecute()
    {
        _tapToSoundModule.HideTapToSoundButton();
        EndAction();
    }
}

/// <summary>
/// Takes the parent from the graph's blackboard instead of searching the scene for a canvas.
/// </summary>
public sealed class ShowM3TapToSoundActionTask : FrameworkActionTask<TapToSoundModule>
{
    [Inject] private TapToSoundModule _tapToSoundModule = null!;

    public TaskParameter<Transform> Parent { get; set; } = new();

    protected override void OnExecute()
    {
        if (Parent.Get(Blackboard) is { } parent)
            _tapToSoundModule.ShowTapToSoundM3Button(parent);
        EndAction();
    }
}
