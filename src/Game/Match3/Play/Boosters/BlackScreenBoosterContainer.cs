using Engine.UI;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Darkens everything but the chosen booster and what it can be used on. A tap on the dark gives the booster up.</summary>
public sealed class BlackScreenBoosterContainer : Component
{
    [Authored] private SceneObject _mainContainer = null!;

    /// <summary>Lies under the field, or over it for boosters that ask for no slot.</summary>
    [Authored] private Canvas? _fieldScreenCanvas = null;

    [Authored] private Image? _fieldScreenImage = null;
    [Authored] private string _fieldCoverSortingLayer = "";
    [Authored] private string _fieldUncoverSortingLayer = "";
    [Authored] private bool _isCoverFieldScreenImageRaycastTarget = true;
    [Authored] private bool _isUncoverScreenFieldImageRaycastTarget = false;

    /// <summary>All that comes and goes softly. The chosen booster is none of it.</summary>
    [Authored] private List<CanvasGroup> _parts = [];

    [Authored] private float _fadeSeconds = 0.2f;
    private List<Button> _buttons = [];

    /// <summary>The button in front of the dark, and its place on the panel.</summary>
    private (SceneObject Button, SceneObject Place)? _chosen;

    private bool _isDark;
    private float _darkness;

    public event Action? OnClick;

    /// <summary>Holds the chosen booster's button.</summary>
    [Authored]
    public Transform BoosterContainer { get; private set; } = null!;

    /// <summary>Whatever lies behind answers at once, while the dark still goes.</summary>
    public void SetActive(bool isActive)
    {
        _isDark = isActive;
        foreach (var part in _parts)
            part.BlocksRaycasts = isActive;
        if (isActive)
            _mainContainer.SetActive(true);
    }

    /// <summary>Brings a button in front of the dark. It goes back when the dark is gone, or it would get dark itself.</summary>
    public void Lift(SceneObject button, SceneObject place)
    {
        if (_chosen?.Button != button)
            PutBack();
        _chosen = (button, place);
        button.SetParent(BoosterContainer.SceneObject);
    }

    public void SetFieldCovering(bool isCovered)
    {
        if (_fieldScreenCanvas is null)
        {
            Log.Exception(new InvalidOperationException(
                "#BlackScreenBoosterContainer# Unable to SetFieldCovering because _fieldScreenCanvas is null"));
            return;
        }
        _fieldScreenCanvas.SortingLayer = isCovered ? _fieldCoverSortingLayer : _fieldUncoverSortingLayer;
        if (_fieldScreenImage is not null)
            _fieldScreenImage.IsRaycastTarget = isCovered ? _isCoverFieldScreenImageRaycastTarget : _isUncoverScreenFieldImageRaycastTarget;
    }

    protected override void OnStart()
    {
        _buttons = _mainContainer.GetComponentsInChildren<Button>(includeInactive: true);
        foreach (var button in _buttons)
            button.Clicked += InvokeClick;
        SetDarkness(0);
        End();
    }

    protected override void OnUpdate()
    {
        if (!_mainContainer.IsActive)
            return;
        // The screen may be turned while the button is away from its place. The panel has another size there.
        if (_chosen is (var button, var place))
        {
            button.Transform.Position = place.Transform.Position;
            button.Transform.LocalScale = place.Transform.WorldScale / BoosterContainer.WorldScale;
        }
        var step = GameTime.Unscaled.Delta / _fadeSeconds;
        SetDarkness(Math.Clamp(_darkness + (_isDark ? step : -step), 0, 1));
        if (!_isDark && _darkness == 0)
            End();
    }

    protected override void OnDestroy()
    {
        foreach (var button in _buttons)
            button.Clicked -= InvokeClick;
    }

    private void SetDarkness(float darkness)
    {
        _darkness = darkness;
        foreach (var part in _parts)
            part.Alpha = darkness;
    }

    private void End()
    {
        PutBack();
        _mainContainer.SetActive(false, "no booster is chosen");
    }

    private void PutBack()
    {
        if (_chosen is (var button, var place))
            button.SetParent(place, ParentMode.Reset);
        _chosen = null;
    }

    private void InvokeClick() => OnClick?.Invoke();
}
