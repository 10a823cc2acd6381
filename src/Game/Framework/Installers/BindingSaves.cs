using Orvat.Framework.Saves;

namespace Orvat.Framework.Loader.Impl;

/// <summary>Binds the part of the save that has the type, read when it is first needed.</summary>
public sealed class BindingSaves : BaseBinding
{
    public override void InstallBindings() =>
        container.BindAll(Type).ToMethod(_ => container.Resolve<ISaves>().GetSavesData(Type));
}
