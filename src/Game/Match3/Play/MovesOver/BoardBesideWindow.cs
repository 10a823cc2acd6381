using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets the board step aside for as long as its window is there. It stands after whoever brings the offers.</summary>
public sealed class BoardBesideWindow : Component
{
    [Authored] private SceneObject _offers = null!;

    protected override void OnEnable() => MakeRoom(true);

    protected override void OnStart() => MakeRoom(true);

    protected override void OnDisable() => MakeRoom(false);

    private void MakeRoom(bool isOpen) => GameCamera.main.OrNone()?.MakeRoomForWindow(isOpen, _offers.Children.Count > 0);
}
