using Orvat.Framework.Balance;

namespace Orvat.Framework.Loader.Impl;

/// <summary>Binds the part of the balance that has the type, read when it is first needed.</summary>
public sealed class BindingBalance : BaseBinding
{
    public override void InstallBindings() =>
        container.BindAll(Type).ToMethod(_ => container.Resolve<IBalance>().GetBalanceData(Type));
}
