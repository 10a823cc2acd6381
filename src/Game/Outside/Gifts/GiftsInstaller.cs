using Orvat.DeveVudodad.Gifts.Impl;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.Gifts;

public sealed class GiftsInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.DeclareSignal<OnDlgGiftsSignal>(mayBeUnheard: true);
        Container.BindAll<ServerGiftsModule>();
        Container.BindCheatsPart<GiftsCheatsPart>();
    }
}
