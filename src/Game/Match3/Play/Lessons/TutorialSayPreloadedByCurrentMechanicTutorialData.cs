using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Explains the new piece of the player's level.</summary>
public sealed class TutorialSayPreloadedByCurrentMechanicTutorialData : TutorialSayActionTask
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private CurrentMechanicTutorial _currentTutorial = null!;
    [Inject] private MechanicUniversalTutorialAnchorsConfig _mechanicUniversalTutorialAnchorsConfig = null!;

    protected override void OnExecute()
    {
        if (_currentTutorial.Find() is not { } tutorial)
        {
            Log.Exception(new KeyNotFoundException(
                "#TutorialSayPreloadedByCurrentMechanicTutorialData#Unable to ShowTutorialSay because "
                + "MechanicUniversalTutorialsConfig does not contain MechanicTutorialData for current GameStage"));
            EndAction();
            return;
        }
        var anchors = _mechanicUniversalTutorialAnchorsConfig.GetTutorialHintAnchors(tutorial.TutorialHintAnchorsType);
        Show(new TutorialHintData
        {
            Name = tutorial.TutorialHintLocalizationKey,
            Phrase = _localization.GetText(tutorial.TutorialHintLocalizationKey),
            Position = new Vector3(tutorial.TutorialHintPosition, 0),
            AnchorsMin = anchors.AnchorsMin,
            AnchorsMax = anchors.AnchorsMax,
        });
    }
}
