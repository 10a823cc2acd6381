using System.Collections;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>A piece of an area's art, with all pictures below it, that fades in and out.</summary>
public sealed class AreaView : Component, IInitializableView
{
    private readonly ReactiveProperty<ViewState> _state = new(ViewState.Invisible);

    [Authored] private AreasController _areasController = null!;

    private List<(SpriteRenderer Picture, Color Color)> _pictures = [];
    private Routine? _fade;

    public ReadOnlyReactiveProperty<ViewState> State => _state;

    public void Init(ViewState state)
    {
        _pictures = [.. SceneObject.GetComponentsInChildren<SpriteRenderer>(includeInactive: true).Select(picture => (picture, picture.Color))];
        if (state is ViewState.Visible or ViewState.Showing)
            ForceShow();
        else
            ForceHide();
    }

    public void Show() => Begin(ViewState.Showing, _areasController.ShowCurve);

    public void Hide()
    {
        if (_state.Value != ViewState.Invisible)
            Begin(ViewState.Hiding, _areasController.HideCurve);
    }

    public void ForceShow() => End(ViewState.Visible, _areasController.ShowCurve.At(_areasController.ShowCurve.LastTime));

    public void ForceHide() => End(ViewState.Invisible, 0);

    private void Begin(ViewState state, Curve curve)
    {
        _fade?.Stop();
        SceneObject.SetActive(true);
        _state.Value = state;
        // The controller stays active whatever happens to the piece.
        _fade = _areasController.StartRoutine(Fade(curve));
    }

    private IEnumerator Fade(Curve curve)
    {
        for (var time = 0f; time <= curve.LastTime; time += GameTime.Delta)
        {
            SetOpacity(curve.At(time));
            yield return null;
        }
        if (_state.Value == ViewState.Showing)
            ForceShow();
        else
            ForceHide();
    }

    private void End(ViewState state, float opacity)
    {
        _fade?.Stop();
        _fade = null;
        SceneObject.SetActive(state == ViewState.Visible);
        SetOpacity(opacity);
        _state.Value = state;
    }

    private void SetOpacity(float opacity)
    {
        foreach (var (picture, color) in _pictures)
            picture.Color = color with { A = color.A * opacity };
    }
}
