/*
 * Wires the two buttons of the exit window: yes quits the application, no hides the view on the
 * same scene object.
 */
using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.EscapeController;

/// <summary>Quits the game, or not.</summary>
public sealed class UwpExitWindow : Component
{
    [Authored] private Button _yesButton = null!;
    [Authored] private Button _noButton = null!;

    private IView _view = null!;

    protected override void OnStart()
    {
        // Must come before the subscriptions, because _view.Hide binds to the view held at that
        // moment.
        _view = SceneObject.RequireComponent<IView>();
        _yesButton.Clicked += ApplicationEvents.Quit;
        _noButton.Clicked += _view.Hide;
    }
}
