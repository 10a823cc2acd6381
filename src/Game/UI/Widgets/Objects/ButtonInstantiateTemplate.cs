using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets a button put a template on its canvas, once.</summary>
public sealed class ButtonInstantiateTemplate : Component
{
    [Authored] private Button? _button = null;
    [Authored] private SceneObject? _template = null;
    [Authored] private Vector2 _spawnAnchoredPosition = Vector2.Zero;

    private Canvas? _parentCanvas;
    private bool _hasInstantiated;

    protected override void OnWake()
    {
        _button ??= SceneObject.RequireComponent<Button>();
        _parentCanvas = SceneObject.GetComponentInParents<Canvas>();
        if (_parentCanvas is null)
            Log.Warning($"{this} found no canvas above it");
    }

    protected override void OnEnable() => _button!.Clicked += Instantiate;

    protected override void OnDisable() => _button!.Clicked -= Instantiate;

    private void Instantiate()
    {
        if (_hasInstantiated)
            return;
        if (_template is null)
            Log.Warning($"{this} has no template to create");
        if (!_parentCanvas.Exists())
            Log.Warning($"{this} has no canvas to create on");
        if (_template is null || !_parentCanvas.Exists())
            return;
        var created = _template.Create(_parentCanvas.SceneObject);
        if (created.Transform is RectTransform rect)
        {
            rect.AnchoredPosition = _spawnAnchoredPosition;
            rect.LocalScale = Vector3.One;
        }
        _hasInstantiated = true;
        _button!.Interactable = false;
        // It has nothing more to say, so the keys mean something else.
        if (_button.IsSelected && EventSystem.Current is { } events)
            events.Selected = null;
    }
}
