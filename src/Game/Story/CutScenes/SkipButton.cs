using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.SkipButton.Impl;

/// <summary>The button itself. While the player hurries, something else stands in its place.</summary>
public sealed class SkipButton : FrameworkBehaviour<SkipCutsceneModule>
{
    [Inject] private SkipCutsceneModule _module = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private Button _button = null!;
    [Authored] private SceneObject _skipEffect = null!;

    /// <summary>Heard as long as the player hurries.</summary>
    [Authored] private ISoundData? _uiButtonSound = null;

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

    private void Hide() => GetComponent<IView>()!.Hide();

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

/// <summary>Takes the button away before the end of a cut scene.</summary>
public sealed class HideSkipCutseneButtonActionTask : Orvat.Framework.Graphs.FrameworkActionTask<SkipCutsceneModule>
{
    [Inject] private SkipCutsceneModule _skipCutsceneModule = null!;

    protected override void OnExecute()
    {
        _skipCutsceneModule.HideSkipButton(true);
        EndAction();
    }
}
