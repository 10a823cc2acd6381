using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.SkipButton.Impl;

/// <summary>The button itself. While the player hurries, something else stands in its place.</summary>
public sealed class SkipButton : FrameworkBehaviour<SkipCutsceneModule>
{
    private const float ShiftsInSecond = 12;

    [Inject] private SkipCutsceneModule _module = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private Button _button = null!;
    [Authored] private SceneObject _skipEffect = null!;

    /// <summary>Heard as long as the player hurries.</summary>
    [Authored] private ISoundData? _uiButtonSound = null;

    /// <summary>For the moments between two scenes in which the HUD stands in the button's corner.</summary>
    [Authored] private Vector2 _placeBesideHud = default;

    private Vector2 _place;
    private Hud? _hud;
    private bool _isLeaving;

    protected override void OnWake()
    {
        base.OnWake();
        _place = ((RectTransform)Transform).AnchoredPosition;
    }

    protected override void OnStart()
    {
        _button.Clicked += _module.SkipCutscenePart;
        _module.OnNeedHideSkipButton += Hide;
        _module.OnTimeScaleBecomeIncrease += ShowSkipEffect;
        _module.OnTimeScaleBecomeDefault += HideSkipEffect;
    }

    protected override void OnDestroy()
    {
        if (Container is null)
            return;
        _module.OnNeedHideSkipButton -= Hide;
        _module.OnTimeScaleBecomeIncrease -= ShowSkipEffect;
        _module.OnTimeScaleBecomeDefault -= HideSkipEffect;
        _sound.StopAmbientSound(_uiButtonSound);
    }

    protected override void OnLateUpdate()
    {
        if (!_hud.Exists())
            _hud = Scenes.Active.Find<Hud>();
        // On its way out it would only step aside onto what else comes in.
        if (_isLeaving || _hud is null || SceneObject.GetComponentInParents<Canvas>()?.RootCanvas.Transform is not RectTransform canvas)
            return;
        var button = (RectTransform)Transform;
        // Not its own rectangle, which moves.
        var corner = new Rect(Vector2.One + (_place - button.Size) / canvas.Size, button.Size / canvas.Size);
        var target = _hud.FindWayOut(corner) == Vector2.Zero ? _place : _placeBesideHud;
        button.AnchoredPosition = Vector2.Lerp(button.AnchoredPosition, target, Math.Min(1, ShiftsInSecond * GameTime.Delta));
    }

    private void Hide()
    {
        _isLeaving = true;
        GetComponent<IView>()!.Hide();
    }

    private void ShowSkipEffect() => SetHurried(true);

    private void HideSkipEffect() => SetHurried(false);

    private void SetHurried(bool isHurried)
    {
        _skipEffect.SetActive(isHurried);
        _button.SceneObject.SetActive(!isHurried);
        if (isHurried)
            _sound.PlayAmbientSound(_uiButtonSound);
        else
            _sound.StopAmbientSound(_uiButtonSound, useFade: true);
    }
}
