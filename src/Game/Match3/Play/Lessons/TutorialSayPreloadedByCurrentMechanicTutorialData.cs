using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Explains the new piece of the player's level.</summary>
public sealed class TutorialSayPreloadedByCurrentMechanicTutorialData : TutorialSayActionTask
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private CurrentMechanicTutorial _currentTutorial = null!;
    [Inject] private MechanicUniversalTutorialAnchorsConfig _mechanicUniversalTutorialAnchorsConfig = null!;

    /// <summary>Whether the piece lies there already. Of one that the player would have to make first, it is then said what it is good for.</summary>
    public bool IsPieceThere { get; set; }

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
        var words = IsPieceThere && tutorial.UseLocalizationKey.Length > 0 ? tutorial.UseLocalizationKey : tutorial.TutorialHintLocalizationKey;
        var anchors = _mechanicUniversalTutorialAnchorsConfig.GetTutorialHintAnchors(tutorial.TutorialHintAnchorsType);
        Show(new TutorialHintData
        {
            Name = words,
            Phrase = _localization.GetText(words),
            Position = new Vector3(tutorial.TutorialHintPosition, 0),
            AnchorsMin = anchors.AnchorsMin,
            AnchorsMax = anchors.AnchorsMax,
        });
    }
}
