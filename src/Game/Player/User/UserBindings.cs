using Orvat.Framework.User.Data;
using Orvat.Framework.User.Impl;
using Orvat.HollinOfUsko.SyncData;

namespace Orvat.Framework.User;

public static class UserBindings
{
    /// <summary>Needs the save, the persistent storage and the device's id.</summary>
    public static void BindUserModule(this Container container)
    {
        container.Bind<IPersistentDataPathManager>().To<PersistentDataPathManager>();
        container.Bind<IMarshaller<UserData>>().To<ProtoMarshaller<UserData>>();
        container.BindAll<StorageDataManager>();
        // Signing in opens the player's save, which others need.
        container.BindAll<Impl.User>().NonLazy();
        container.Bind<IUserData>().ToGetter<IUser>(user => user.UserData);
    }
}
