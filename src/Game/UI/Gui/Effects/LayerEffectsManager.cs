/*
 * Decides which layer's backdrop is seen. On waking it initializes the controllers and listens to
 * them; any change they report makes ChooseBackdrop go through the layers again from the top.
 */
namespace Orvat.Framework.Gui.Impl;

/// <summary>Sees to it that only the highest layer that shows something has its backdrop.</summary>
public sealed class LayerEffectsManager : FrameworkBehaviour<GuiModule>
{
    /// <summary>From the lowest layer to the highest.</summary>
    [Authored] private LayerEffectsController[] _layerEffectsControllers = [];

    protected override void OnWake()
    {
        base.OnWake();
        foreach (var controller in _layerEffectsControllers)
        {
            // Before subscribing, so that events raised during set-up don't start a choice among
            // unprepared controllers.
            controller.Initialize();
            controller.OnViewStateChanged += ChooseBackdrop;
        }
    }

    protected override void OnDestroy()
    {
        foreach (var controller in _layerEffectsControllers)
            controller.OnViewStateChanged -= ChooseBackdrop;
    }

    private void ChooseBackdrop()
    {
        var isFound = false;
        for (var i = _layerEffectsControllers.Length - 1; i >= 0; i--)
        {
            var controller = _layerEffectsControllers[i];
            if (!isFound && controller.HasVisibleOrShowingView())
            {
                // Set even if no backdrop is needed, so a top layer of clear views leaves the
                // lower ones without one too. With layers 0 to 2, 2 empty and 1 in use, only 1 can
                // get a backdrop.
                isFound = true;
                if (controller.NeedsBackdrop())
                {
                    controller.ShowEffects();
                    continue;
                }
            }
            controller.HideEffects();
        }
    }
}
