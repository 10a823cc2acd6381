using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.LiveOps.Impl;

namespace Orvat.DeveVudodad.Ads;

/// <summary>Shows the chest to those who have never opened it.</summary>
public sealed class DailyAdChestTutorial(IDailyAdChest chest, IDailyAdChestSaveProvider saveProvider, ICutScenes cutScenes, AdsResourcesProvider resources) : ILiveOpsTutorial
{
    private bool _isTutorialShowed;

    public bool CanWait => true;

    public bool IsTutorialDue => chest.IsActive.CurrentValue && !saveProvider.GetDailyAdChestSave().WasTutorialShown;

    public Task ShowTutorial()
    {
        _isTutorialShowed = true;
        MarkAsShown();
        return cutScenes.PlayCutscene(resources.ChestLesson);
    }

    public void MarkAsShown() => saveProvider.GetDailyAdChestSave().WasTutorialShown = true;

    /// <summary>Whether it was shown since somebody last asked.</summary>
    public bool GetTutorialShowedStatus()
    {
        var wasShown = _isTutorialShowed;
        _isTutorialShowed = false;
        return wasShown;
    }
}
