namespace Orvat.Framework.Gui;

/// <summary>A view whose showing and hiding can be awaited.</summary>
public abstract class AbstractViewAsync : Component
{
    private bool _isInitialized;
    private ViewState _state;

    /// <summary>Raised on every assignment of the state, even to the same one.</summary>
    public event Action<ViewState>? OnStateChanged;

    public event Action? OnInitialized;

    public ViewState State
    {
        get => _state;
        set
        {
            if (!_isInitialized)
                Initialize();
            _state = value;
            OnStateChanged?.Invoke(value);
        }
    }

    public abstract ValueTask Show();

    public abstract ValueTask Hide();

    public abstract void ShowForce();

    public abstract void HideForce();

    public virtual void Initialize()
    {
        _isInitialized = true;
        OnInitialized?.Invoke();
    }
}
