using Engine;
using Orvat.DeveVudodad.GraphicEffects.Impl;
using Orvat.HollinOfUsko.Gui;

namespace Workbench.Windows;

/// <summary>Sends the bar beside it from stage to stage; a badge counts them, and a picture gets its colour at the last one.</summary>
public sealed class StageFiller : Component
{
    private const int Stages = 4;

    [Authored] private NotificationsCounter _badge = null!;
    [Authored] private GraphicEffectPlayer _picture = null!;

    private BaseProgressBar _bar = null!;
    private int _stage;

    public void Step()
    {
        var before = _stage;
        _stage = before == Stages ? 0 : before + 1;
        _bar.SetProgress(_stage, before, Follow);
    }

    protected override void OnStart()
    {
        _bar = SceneObject.RequireComponent<BaseProgressBar>();
        _bar.Init(Stages);
        _badge.Initialize();
    }

    private void Follow()
    {
        var state = _stage switch
        {
            0 => NotificationState.Hide,
            Stages => NotificationState.Important,
            _ => NotificationState.Default,
        };
        _badge.UpdateView(state, _stage);
        _picture.SetUIEffect(Assets.Load<UIEffectConfig>(_stage == Stages ? "windows/colourful" : "windows/grey"));
    }
}
