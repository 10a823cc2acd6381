using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A window whose data says how it lets itself be closed.</summary>
public class SimpleWindow : TweenView, IDataConsumer
{
    [Authored] private Button? _closeButton = null;

    /// <summary>The backdrop, which may keep taps from what lies behind the window.</summary>
    [Authored] private Graphic? _fade = null;

    public virtual void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<SimpleWindowData>() is not { } data)
            return;
        _closeButton?.SceneObject.SetActive(data.CloseButtonVisible);
        if (_fade is not null)
            _fade.IsRaycastTarget = !data.OuterTapEnable;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (_closeButton is not null)
            _closeButton.Clicked += Hide;
    }

    protected override void OnDisable()
    {
        if (_closeButton is not null)
            _closeButton.Clicked -= Hide;
        base.OnDisable();
    }
}
