using Orvat.HollinOfUsko.FixSaveState.Impl;

namespace Orvat.HollinOfUsko.FixSaveState;

public static class FixSaveStateBindings
{
    /// <summary>Documents store how many of these they have been through: only ever add one at the end.</summary>
    private static readonly Type[] Fixes =
    [
        typeof(FixSaveFirstSessionABTest),
        typeof(FixSaveDrop170),
        typeof(FixSaveDrop180),
        typeof(FixSaveDrop190),
        typeof(FixSaveDrop200),
        typeof(FixSaveDrop220),
        typeof(FixSaveBuildingModuleToSettlement),
        typeof(FixSave230),
        typeof(FixSave330),
        typeof(FixSave350),
        typeof(FixSave360),
        typeof(FixSave390),
        typeof(FixSave410),
        typeof(FixSave435),
        typeof(FixSave455),
        typeof(FixSave465),
        typeof(FixSave475),
        typeof(FixSave490),
        typeof(FixSaveMatch3SegmentationIt2),
        typeof(FixSave520),
        typeof(FixSaveLastSessionEndTime),
        typeof(FixSaveChampionsPanel),
        typeof(FixSaveSideQuestProfileLevels),
        typeof(FixSaveLevelsWithoutQuests),
        typeof(FixSaveUnreadLessons),
    ];

    /// <summary>Needs the save.</summary>
    public static Container BindFixSaveState(this Container container)
    {
        foreach (var fix in Fixes)
            container.Bind<IFixSaveState>().To(fix).AsTransient();
        container.Bind<FixSaveStateModule>().NonLazy();
        return container;
    }
}
