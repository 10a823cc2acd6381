/*
 * Decides when the lesson about bubbles is due, and lets a graph check for a touch. WishLesson
 * holds no state of its own: the saved list of shown cutscenes tells whether it is done.
 * CheckCityObjectWithQuestTouch remembers the same city event for itself while it is enabled.
 */
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Tells newcomers what a bubble over something in the city means. Who has touched one needs no lesson.</summary>
public sealed class WishLesson(
    ICity city, CityResourcesProvider resources, ILevelsChart chart, ICutScenes cutScenes, ICutScenesSavesPart saves) : ILiveOpsTutorial, IInitializable, IDisposable
{
    public bool CanWait => true;

    public bool IsTutorialDue => IsNew && !resources.WishLesson.IsEmpty && !WasGiven;

    /// <summary>
    /// The first stage is left out and the last one counts: with a last stage of 5, stages 2 to 5
    /// pass.
    /// </summary>
    private bool IsNew => chart.MainGameStage.CurrentValue > 1 && chart.MainGameStage.CurrentValue <= resources.LastStageOfWishLesson;

    private bool WasGiven => saves.WasCutSceneShown(resources.WishLesson.Name);

    public void Initialize() => city.OnCityObjectWithQuestTouchEvent += Forgo;

    public void Dispose() => city.OnCityObjectWithQuestTouchEvent -= Forgo;

    public Task ShowTutorial() => cutScenes.PlayCutscene(resources.WishLesson);

    private void Forgo()
    {
        // Marks the lesson as shown without playing it, so it is no longer due. Later touches add
        // nothing.
        if (!resources.WishLesson.IsEmpty && !WasGiven)
            saves.AddCutSceneToShown(resources.WishLesson.Name);
    }
}

/// <summary>Whether the player has touched something in the city that has a quest.</summary>
public sealed class CheckCityObjectWithQuestTouch : FrameworkConditionTask<ICity>
{
    [Inject] private ICity _city = null!;

    private bool _isTouched;

    protected override void OnEnable()
    {
        // Cleared so that a touch from an earlier run doesn't count.
        _isTouched = false;
        _city.OnCityObjectWithQuestTouchEvent += OnTouched;
    }

    protected override void OnDisable() => _city.OnCityObjectWithQuestTouchEvent -= OnTouched;

    protected override bool OnCheck() => _isTouched;

    private void OnTouched() => _isTouched = true;
}
