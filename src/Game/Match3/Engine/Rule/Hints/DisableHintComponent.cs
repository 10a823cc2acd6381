/*
 * Turns the chosen kinds of hints off on the current level's rule at start and on again at
 * destruction, marking a tutorial as active in between. The authored flags choose which hints are
 * affected, but the tutorial mark is set whatever they say.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Switches hints off while its object lives.</summary>
public sealed class DisableHintComponent : FrameworkBehaviour<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Authored] private bool _affectFieldHint = true;
    [Authored] private bool _affectTargetHint = true;
    [Authored] private bool _affectFieldEffects = true;
    private LevelRule? _levelRule;

    protected override void OnStart()
    {
        // Kept so that OnDestroy reaches the same rule even if the session has changed. Without a
        // session it stays null and both calls do nothing.
        _levelRule = _sessionInfoModule.CurrentSessionInfo?.rule;
        SetHintsActive(false);
    }

    protected override void OnDestroy() => SetHintsActive(true);

    private void SetHintsActive(bool isActive)
    {
        if (!_levelRule.Exists())
            return;
        // The mark is set before the hints go off and cleared only after they are back, so it
        // spans the whole time they are off.
        if (!isActive)
            _levelRule.IsActiveTutorial.Value = true;
        if (_affectFieldHint)
            _levelRule.SetHintActive(isActive);
        if (_affectTargetHint)
            _levelRule.IsTargetHintActive = isActive;
        if (_affectFieldEffects)
            _levelRule.IsFieldEffectsActive = isActive;
        if (isActive)
            _levelRule.IsActiveTutorial.Value = false;
    }
}
