namespace Orvat.Framework.Loader.Impl;

/// <summary>Binds a new object of the type.</summary>
public sealed class Binding : BaseBinding
{
    public override void InstallBindings() => container.BindAll(Type);
}
