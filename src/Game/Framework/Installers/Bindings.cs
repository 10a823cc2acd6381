using Orvat.Framework.Assets;
using Orvat.Framework.Balance;
using Orvat.Framework.Saves;

namespace Orvat.Framework.Loader.Impl;

/// <summary>A component that adds bindings to the container it is given.</summary>
public interface IInstaller
{
    void InstallBindings(Container container);
}

/// <summary>An authored entry that binds one type.</summary>
public interface IBinding : IContextInstaller
{
    Type Type { get; }
}

/// <summary>Binds its type under the type's own name and all its interfaces; what stands behind them is up to the entry.</summary>
public abstract class BaseBinding : IBinding
{
    [Authored] private Type _type = typeof(object);

    [Inject] protected Container container = null!;

    public Type Type => _type;

    public bool IsEnabled => true;

    public abstract void InstallBindings();
}

/// <summary>Binds a new object of the type.</summary>
public sealed class Binding : BaseBinding
{
    public override void InstallBindings() => container.BindAll(Type);
}

/// <summary>Binds a data asset, read when it is first needed.</summary>
public sealed class BindingAssetObject : BaseBinding
{
    [Authored] private AssetReference<DataAsset> _assetObject = new();

    public override void InstallBindings() => container.BindAll(Type).ToMethod(_ =>
        container.Resolve<IAssets>().GetAsset(_assetObject) ?? throw new InvalidOperationException($"Scriptable object {Type} not found"));
}

/// <summary>Binds the part of the balance that has the type, read when it is first needed.</summary>
public sealed class BindingBalance : BaseBinding
{
    public override void InstallBindings() => container.BindAll(Type).ToMethod(_ => container.Resolve<IBalance>().GetBalanceData(Type));
}

/// <summary>Binds an authored object as it is.</summary>
public sealed class BindingInstance : BaseBinding
{
    [Authored] private IBindingContent? _to = null;

    public override void InstallBindings() => container.BindAll(Type).ToInstance(_to);
}

/// <summary>Binds the part of the save that has the type. Whoever asks gets that of the document which is current then.</summary>
public sealed class BindingSaves : BaseBinding
{
    public override void InstallBindings() => container.BindAll(Type).ToMethod(_ => container.Resolve<ISaves>().GetSavesData(Type)).AsTransient();
}
