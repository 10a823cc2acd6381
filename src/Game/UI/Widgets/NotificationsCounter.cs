using System.Globalization;
using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui;

public enum NotificationState
{
    Hide = 0,
    Default = 1,
    Important = 2,
    Error = 3,
}

/// <summary>The badge of a button or tab: how many things wait behind it, or that one of them can't.</summary>
public sealed class NotificationsCounter : Component
{
    public const string IMPORTANT_TEXT = "!";
    public const string ERROR_TEXT = "!";

    [Authored] private TweenView _view = null!;
    [Authored] private Image? _icon = null;
    [Authored] private Material? _defaultMaterial = null;
    [Authored] private Material? _importantMaterial = null;
    [Authored] private Material? _errorMaterial = null;
    [Authored] private Text? _text = null;

    /// <summary>Stands for the badge where something is important, but nothing can be taken.</summary>
    [Authored] private SceneObject? _dot = null;

    /// <summary>Whoever presses it has seen what is new, also if they leave it there.</summary>
    [Authored] private Button? _seenBy = null;

    [Inject(Optional = true)] private SeenNews? _seenNews = null;

    private int _amount;

    public NotificationState State { get; private set; }

    public void Initialize()
    {
        _view.Init(ViewState.Invisible);
        State = NotificationState.Hide;
    }

    /// <summary>What was shown last stays on the badge while it hides.</summary>
    public void UpdateView(NotificationState state, int amount)
    {
        if (IsDestroyed)
            return;
        _amount = state == NotificationState.Hide ? 0 : Math.Max(amount, 1);
        if (_seenBy is not null && _seenNews?.IsNews(_seenBy.SceneObject.Name, _amount) == false)
            state = NotificationState.Hide;
        State = state;
        if (state == NotificationState.Hide)
        {
            _view.Hide();
            return;
        }
        _view.Show();
        ShowDot(state == NotificationState.Important);
        if (_icon.Exists())
            _icon.Material = state switch
            {
                NotificationState.Error => _errorMaterial,
                NotificationState.Important => _importantMaterial,
                _ => _defaultMaterial,
            };
        if (_text.Exists())
            _text.Value = state switch
            {
                NotificationState.Error => ERROR_TEXT,
                NotificationState.Important => IMPORTANT_TEXT,
                _ => amount.ToString(CultureInfo.CurrentCulture),
            };
    }

    protected override void OnWake() => _seenBy?.Clicked += () =>
    {
        _seenNews?.See(_seenBy.SceneObject.Name, _amount);
        State = NotificationState.Hide;
        _view.Hide();
    };

    private void ShowDot(bool isShown)
    {
        if (_dot is null)
            return;
        _dot.SetActive(isShown);
        _icon?.Enabled = !isShown;
        _text?.SceneObject.SetActive(!isShown);
    }
}
