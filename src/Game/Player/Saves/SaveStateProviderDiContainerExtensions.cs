using Orvat.Framework;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.Saves;

public static class SaveStateProviderDiContainerExtensions
{
    /// <summary>Needs the user's folders and the technical analytics.</summary>
    public static Container BindSaveState(this Container container)
    {
        container.Bind<IMarshaller<SaveState>>().To<ProtoMarshaller<SaveState>>();
        container.BindAll<SaveStateProvider>();
        return container;
    }

    /// <summary>Lets features ask for their part alone. It is that of the document which is current when they ask.</summary>
    public static Container BindSaveStateElements(this Container container) => container
        .BindPart(save => save.GiftsSave)
        .BindPart(save => save.SettlementSave)
        .BindPart(save => save.TapToSoundSave)
        .BindPart(save => save.WinStreakSave)
        .BindPart(save => save.HotOffersSave)
        .BindPart(save => save.ChampionsTournamentSave)
        .BindPart(save => save.UserReview)
        .BindPart(save => save.Camera)
        .BindPart(save => save.Tutorial)
        .BindPart(save => save.InApp)
        .BindPart(save => save.CharactersFactsSave)
        .BindPart(save => save.Perk)
        .BindPart(save => save.Booster)
        .BindPart(save => save.CutScenes)
        .BindPart(save => save.QuestStreakSave)
        .BindPart(save => save.QuestState)
        .BindPart(save => save.Analytics)
        .BindPart(save => save.ApptimeSave)
        .BindPart(save => save.AbTest)
        .BindPart(save => save.UserProfileSave)
        .BindPart(save => save.LiveOpsActionsSave.WeeklyContestSave)
        .BindPart(save => save.MegaPinwheelSave)
        .BindPart(save => save.CharactersAttitudeSave);

    /// <summary>Writes the document whenever somebody fires a <see cref="SaveSignal"/>. Needs the save and the scenes.</summary>
    public static Container BindSaveSignals(this Container container)
    {
        container.DeclareSignal<SaveSignal>();
        container.DeclareSignal<BeforeSaveStateSignal>(mayBeUnheard: true);
        container.DeclareSignal<GetSaveFromServer>();
        container.BindAll<SignalActions>();
        container.BindAll<SaveEventDispatcher>();
        container.BindSignal<SaveSignal, SignalActions>((actions, signal) => actions.SaveLocalState(signal));
        return container;
    }

    /// <summary>Lets the player hear of what happens to their save.</summary>
    public static Container BindSaveTroubles(this Container container, SaveTroubleWindows windows)
    {
        container.Bind<SaveTroubleWindows>().ToInstance(windows);
        container.BindAll<SaveTroubleTeller>();
        return container;
    }

    private static Container BindPart<T>(this Container container, Func<SaveState, T?> get)
    {
        container.BindAll<T>().ToGetter<SaveStateProvider>(provider => get(provider.GetSave())).AsTransient();
        return container;
    }
}
