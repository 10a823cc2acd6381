using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.Nakama;

/// <summary>Binds the way to the game's server.</summary>
public sealed class GameServerInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.Bind<INakamaModule>().To<MockNakamaModule>();
        Container.Bind<IServerReach>().To<MockServerReach>();
    }
}
