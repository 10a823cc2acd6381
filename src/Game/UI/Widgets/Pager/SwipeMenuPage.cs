using Engine.Animation;
using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>One page of a <see cref="SwipeMenu"/>. An interactable page comes to the middle when it is tapped.</summary>
public sealed class SwipeMenuPage : Component
{
    /// <summary>Plays when the menu opens at this page.</summary>
    [Authored] private TimelinePlayer? _timeline = null;

    [Authored]
    public bool IsInteractable { get; private set; }

    /// <summary>Covers the page.</summary>
    [Authored]
    public Button? Button { get; private set; }

    public int Id { get; private set; }

    public bool IsClicked { get; set; }

    public void SetData(int id, Vector2 size)
    {
        Id = id;
        ((RectTransform)Transform).SetSize(size);
    }

    public void Show() => _timeline?.Play();

    protected override void OnStart()
    {
        if (IsInteractable)
            Button!.Clicked += OnClick;
    }

    protected override void OnDestroy()
    {
        if (Button is not null)
            Button.Clicked -= OnClick;
    }

    private void OnClick() => IsClicked = true;
}
