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

    /// <summary>Lets services that begin before the features ask for their part alone. A feature's own file binds that of the feature.</summary>
    public static Container BindSaveStateElements(this Container container) => container
        .BindPart(save => save.Analytics)
        .BindPart(save => save.ApptimeSave)
        .BindPart(save => save.AbTest);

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

    private static Container BindPart<T>(this Container container, Func<SaveState, T?> get)
    {
        container.BindAll<T>().ToGetter<SaveStateProvider>(provider => get(provider.GetSave())).AsTransient();
        return container;
    }
}
