using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Lets the player read on, by a tap anywhere or a key, but only while a message waits for it.</summary>
public sealed class DialogInputGate : Component, IPointerClick
{
    /// <summary>A finger that moves further between press and release, in pixels, did not tap.</summary>
    private const float TAP_DELTA_THRESHOLD = 15;

    /// <summary>Seen while the dialog waits for the player.</summary>
    [Authored] private SceneObject _hint = null!;

    /// <summary>None in a dialog that shows one message at a time.</summary>
    [Authored] private MessengerDialogView? _messages = null;

    private bool _isTapped;

    public bool IsEnabled
    {
        get;
        private set
        {
            field = value;
            if (_hint.Exists())
                _hint.SetActive(value);
        }
    }

    /// <summary>While it is set, every message counts as read.</summary>
    public bool IsHurried { get; set; }

    public async ValueTask WaitForTap(CancellationToken cancellation)
    {
        await WaitUntilReadyForInputAsync(cancellation);
        _isTapped = false;
        IsEnabled = true;
        try
        {
            await Wait.Until(() => _isTapped || IsHurried, cancellation);
        }
        finally
        {
            IsEnabled = false;
        }
    }

    /// <summary>The first tap shows the rest of a text, the next one reads on.</summary>
    public async Task WaitUntilRead(ICharTextDisplayer text, CancellationToken cancellation)
    {
        while (true)
        {
            await WaitForTap(cancellation);
            if (text.IsAllTextShowing)
                return;
            text.ShowAllText();
        }
    }

    /// <summary>Until no finger is left from the tap before.</summary>
    public static async ValueTask WaitUntilReadyForInputAsync(CancellationToken cancellation)
    {
        await Wait.Until(() => !Input.IsHeld(MouseButton.Left) && Input.Touches.Count == 0, cancellation);
        await Wait.FrameEnd(cancellation);
    }

    public void OnPointerClick(PointerEvent what)
    {
        if (Vector2.Distance(what.PressPosition, what.Position) < TAP_DELTA_THRESHOLD)
            ReadOn();
    }

    protected override void OnUpdate()
    {
        if (IsEnabled && Input.AxisWentDown("Submit"))
            ReadOn();
    }

    /// <summary>Whoever has scrolled away comes back to the newest line first.</summary>
    private void ReadOn() => _isTapped |= !(_messages.Exists() && _messages.ReturnToNewest());
}
