/*
 * Repaints a pair of magnets together. Setup subscribes to the magnet's OnOtherMagnetSet, which
 * supplies the partner and its changer; until then IsComeBackAllowed is false. When the change is
 * due, OnComeBack on one of the two paints both.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Gives both magnets the level's next colour after each move, when both can take it.</summary>
public sealed class ComeBackMagnetColorChanger : BaseComeBackColorChanger
{
    private UskoMagnet? _magnet;
    private UskoMagnet? _otherMagnet;
    private ComeBackMagnetColorChanger? _otherMagnetColorChanger;

    protected override bool IsComeBackAllowed =>
        _magnet is not null && base.IsComeBackAllowed && _otherMagnetColorChanger is { IsAllowedByItself: true };

    /// <summary>
    /// The partner asks for this and not for IsComeBackAllowed, because two changers asking each
    /// other for that would never come to an end.
    /// </summary>
    private bool IsAllowedByItself => base.IsComeBackAllowed;

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        base.OnContentSetupByContentInfoFinished(slot, info);
        (_otherMagnet, _otherMagnetColorChanger) = (null, null);
        _magnet = SlotContent as UskoMagnet;
        if (_magnet is null)
            Log.Error("#OnPlayerMoveMagnetColorChanger# Unable to use OnPlayerMoveMagnetColorChanger with not UskoMagnet content");
        else
            _magnet.OnOtherMagnetSet += OnOtherMagnetSet;
    }

    protected override void OnContentKillingStarted()
    {
        base.OnContentKillingStarted();
        if (_magnet is not null)
            _magnet.OnOtherMagnetSet -= OnOtherMagnetSet;
    }

    protected override void OnComeBack()
    {
        // Cleared on the partner, so that it does not paint both a second time.
        _otherMagnetColorChanger!.NeedComeBack = false;
        _magnet!.Repaint(GetNextLevelDesignColor(_magnet.Color));
        _otherMagnet!.Repaint(GetNextLevelDesignColor(_otherMagnet.Color));
    }

    private void OnOtherMagnetSet(UskoMagnet other) =>
        (_otherMagnet, _otherMagnetColorChanger) = (other, other.GetComponent<ComeBackMagnetColorChanger>());
}
