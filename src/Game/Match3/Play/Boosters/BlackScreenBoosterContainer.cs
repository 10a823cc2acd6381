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
    private List<Button> _buttons = [];

    public event Action? OnClick;

    /// <summary>Holds the chosen booster's button.</summary>
    [Authored]
    public Transform BoosterContainer { get; private set; } = null!;

    public void SetActive(bool isActive) => _mainContainer.SetActive(isActive, "no booster is chosen");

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
    }

    protected override void OnDestroy()
    {
        foreach (var button in _buttons)
            button.Clicked -= InvokeClick;
    }

    private void InvokeClick() => OnClick?.Invoke();
}
