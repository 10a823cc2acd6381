using System.Numerics;
using Engine;
using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Gui.Data;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Workbench.Windows;

/// <summary>Points at the HUD's play button until it is tapped.</summary>
public sealed class Lesson : Component
{
    private RectTransform _target = null!;
    private Button _button = null!;

    [Authored]
    public RectTransform? Hint { get; set; }

    protected override void OnWake()
    {
        var play = Scenes.Active.Find<Hud>()!.GetHudElement((int)HudElementId.PlayButton).SceneObject;
        _target = (RectTransform)play.Find("Label")!.Transform;
        _button = play.GetComponent<Button>()!;
        _button.Clicked += Close;
        GetComponent<RectBasedHoleFigure>()!.TargetRect = _target;
    }

    protected override void OnLateUpdate() =>
        Hint!.AnchoredPosition = ((RectTransform)Transform).ToLocal(_target.Position) + new Vector2(0, 200);

    protected override void OnDestroy() => _button.Clicked -= Close;

    private void Close() => GetComponent<IView>()!.Hide();
}
