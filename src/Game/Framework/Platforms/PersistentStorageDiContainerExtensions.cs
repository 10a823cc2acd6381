/*
 * Binds the storage interface to its enciphered default and returns the container for chaining.
 */
namespace Orvat.Framework.Platforms;

public static class PersistentStorageDiContainerExtensions
{
    public static Container BindPersistentStorage(this Container container)
    {
        container.Bind<IPersistentStorage>().To<DefaultPersistentStorage>();
        return container;
    }
}
