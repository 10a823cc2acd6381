/*
 * Tells the player how much disc space is free and hides the window once there is enough. OnStart
 * shows a first reading through SetAvailableSpace, and OnUpdate takes a new one after each
 * CHECK_INTERVAL. Both the text and the decision to hide use LowDiscSpaceCriticalBorder.
 */
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Data;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.SystemMessage.Impl;

/// <summary>Says how much room there is, and closes its window as soon as that is enough.</summary>
public sealed class NoDiscSpaceView : FrameworkBehaviour<IDiscSpaceUtils>
{
    private const float CHECK_INTERVAL = 2;

    [Inject] private IDiscSpaceRemoteConfig _discSpaceRemoteConfig = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private IDiscSpaceUtils _discSpaceUtils = null!;

    [Authored] private Text _descriptionTextField = null!;

    /// <summary>A text with places for the free room and the least that is needed.</summary>
    [Authored, LocalizationKey] private string _description = "";

    private int _availableSpace;
    private float _delay = CHECK_INTERVAL;

    public void SetAvailableSpace(int space)
    {
        // The text is formatted again only when the number has changed.
        if (space == _availableSpace)
            return;
        _availableSpace = space;
        _descriptionTextField.Value = _localization.Format(_description, space, _discSpaceRemoteConfig.LowDiscSpaceCriticalBorder);
    }

    protected override void OnStart() => SetAvailableSpace(_discSpaceUtils.GetAvailableSpace());

    protected override void OnUpdate()
    {
        // Counts down by the frame's time, so the space isn't measured in every frame.
        if ((_delay -= GameTime.Delta) > 0)
            return;
        _delay = CHECK_INTERVAL;
        var space = _discSpaceUtils.GetAvailableSpace();
        SetAvailableSpace(space);
        // Room equal to the border isn't enough: with a border of 100 the window stays at 100 and
        // goes at 101.
        if (space > _discSpaceRemoteConfig.LowDiscSpaceCriticalBorder)
            GetComponent<IView>()?.Hide();
    }
}
