using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A window whose data says how it lets itself be closed.</summary>
public class SimpleWindow : TweenView, IDataConsumer
{
    [Authored]
    public Button? CloseButton { get; private set; }

    /// <summary>The backdrop, which may keep taps from what lies behind the window.</summary>
    [Authored]
    public Graphic? Fade { get; private set; }

    public virtual void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<SimpleWindowData>() is not { } data)
            return;
        CloseButton?.SceneObject.SetActive(data.CloseButtonVisible);
        if (Fade is not null)
            Fade.IsRaycastTarget = !data.OuterTapEnable;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (CloseButton is not null)
            CloseButton.Clicked += Hide;
    }

    protected override void OnDisable()
    {
        if (CloseButton is not null)
            CloseButton.Clicked -= Hide;
        base.OnDisable();
    }
}
