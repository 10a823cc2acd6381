using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Keeps the <see cref="HudElement"/> beside it in sight until what flies there has come.</summary>
public interface IHudDestination
{
    bool IsExpecting { get; }

    /// <summary>All has come, and its number still follows.</summary>
    bool IsCounting { get; }
}

/// <summary>A panel or button of the <see cref="Hud"/>.</summary>
public sealed class HudElement : Component
{
    [Authored] private AbstractViewAsync _view = null!;
    [Authored] private Image? _icon = null;
    [Authored] private Control? _button = null;
    [Authored] private HudElementGraphicsActivator? _hudElementGraphicsActivator = null;

    /// <summary>Holds icons that may stand beside the element's own rectangle.</summary>
    [Authored] private SceneObject? _icons = null;

    /// <summary>Not where something else comes in its place.</summary>
    [Authored] private bool _staysWhileCounting = true;

    private bool _isWanted;

    public event Action<ViewState>? OnStateChanged
    {
        add => _view.OnStateChanged += value;
        remove => _view.OnStateChanged -= value;
    }

    public bool Interactable
    {
        get => _button is { Interactable: true };
        set
        {
            if (_button is not null)
                _button.Interactable = value;
            _hudElementGraphicsActivator?.OnInteractableChangedHandler(value);
        }
    }

    public bool Visible => State is ViewState.Visible or ViewState.Showing;

    public ViewState State => _view.State;

    /// <summary>Where things fly that belong to the element.</summary>
    public SceneObject Icon => _icon?.SceneObject ?? SceneObject;

    /// <summary>What of it hides the given part of the world, in shares of the screen. Asked in each frame, so it makes nothing.</summary>
    public Rect? FindCover(Rect place)
    {
        if (CoverBy(SceneObject, place) is { } whole)
            return whole;
        for (var i = 0; i < _icons?.Children.Count; i++)
            if (_icons.Children[i] is { IsActive: true } icon && CoverBy(icon, place) is { } cover)
                return cover;
        return null;
    }

    public ValueTask Show() => _view.Show();

    public ValueTask Hide() => _view.Hide();

    /// <summary>Ends when the element is there or gone, or when the opposite is asked for. It stays until what flies there has come.</summary>
    public async ValueTask SetVisible(bool value)
    {
        _isWanted = value;
        var destination = GetComponent<IHudDestination>();
        while (!_isWanted && (destination is { IsExpecting: true } || _staysWhileCounting && destination is { IsCounting: true }))
            await Wait.NextUpdate(DestroyToken);
        if (_isWanted == value)
            await (value ? Show() : Hide());
    }

    public void ShowElement() => Show().Forget();

    public void HideElement() => Hide().Forget();

    public void ShowForce() => _view.ShowForce();

    public void HideForce() => _view.HideForce();

    internal static Rect? CoverBy(SceneObject part, Rect place) =>
        ((RectTransform)part.Transform).ShareOfCanvas() is { Height: > 0 } cover && cover.Overlaps(place) ? cover : null;
}
