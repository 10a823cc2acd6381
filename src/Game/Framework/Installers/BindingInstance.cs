namespace Orvat.Framework.Loader.Impl;

/// <summary>Binds an authored object as it is.</summary>
public sealed class BindingInstance : BaseBinding
{
    [Authored] private IBindingContent? _to = null;

    public override void InstallBindings() => container.BindAll(Type).ToInstance(_to);
}
