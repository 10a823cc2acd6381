using Orvat.DeveVudodad.Characters.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Loader.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.Characters;

public static class CharactersBindings
{
    /// <summary>Binds the cast and its dialogs. They outlive the scenes.</summary>
    public static Container BindCharacterModule(this Container container, IAssetReference<CharactersResourcesProvider> characters, IAssetReference<DialogsResourcesProvider> dialogs)
    {
        container.BindAsset(characters);
        container.BindAsset(dialogs);
        container.BindAll<CharactersModule>().Later();
        container.BindAll<DialogTracker>();
        container.Bind<ICharacterAttitude>().To<CharactersAttitude>();
        container.BindAll<DialogConditionSystem>();
        container.Bind<IConditionChecker>().To<AttitudeConditionChecker>();
        container.DeclareSignal<OnCharacterDialogStartSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnCharacterDialogEndSignal>(mayBeUnheard: true);
        container.BindDialogueEvents();
        return container;
    }

    /// <summary>Binds how people live in the city. Needs the player's progress.</summary>
    public static Container BindCharactersControl(this Container container, CharactersControlByQuestConfig places)
    {
        container.Bind<CharactersControlByQuestConfig>().ToInstance(places);
        container.BindAll<CharactersControlByQuestMechanism>().NonLazy();
        return container;
    }
}
