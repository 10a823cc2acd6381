namespace Engine.Injection;

/// <summary>
/// A factory whose binding decides what it makes. Products get the arguments of <c>Create</c> and whatever else they need
/// from the container. A product class usually declares its own: <c>public sealed class Factory : BoundFactory&lt;Order, Cake&gt;;</c>
/// </summary>
public abstract class BoundFactory
{
    private object? _maker;

    internal abstract Type DefaultProduct { get; }

    internal Container Container { get; set; } = null!;

    internal Type Product { get; set; } = null!;

    /// <summary>A factory of the same form that makes the products in place of the container.</summary>
    internal Type? Maker { get; set; }

    private protected object Make(params Argument[] arguments) => Container.Instantiate(Product, arguments);

    private protected T MakerAs<T>() =>
        (T)(_maker ??= Container.HasBinding(Maker!) ? Container.Resolve(Maker!)! : Container.Instantiate(Maker!));
}

public class BoundFactory<TProduct> : BoundFactory, IFactory<TProduct>
{
    internal override Type DefaultProduct => typeof(TProduct);

    public virtual TProduct Create() => Maker is null ? (TProduct)Make() : MakerAs<IFactory<TProduct>>().Create();
}

public class BoundFactory<TParam, TProduct> : BoundFactory, IFactory<TParam, TProduct>
{
    internal override Type DefaultProduct => typeof(TProduct);

    public virtual TProduct Create(TParam param) => Maker is null
        ? (TProduct)Make(Argument.Of(param))
        : MakerAs<IFactory<TParam, TProduct>>().Create(param);
}

public class BoundFactory<TParam1, TParam2, TProduct> : BoundFactory, IFactory<TParam1, TParam2, TProduct>
{
    internal override Type DefaultProduct => typeof(TProduct);

    public virtual TProduct Create(TParam1 param1, TParam2 param2) => Maker is null
        ? (TProduct)Make(Argument.Of(param1), Argument.Of(param2))
        : MakerAs<IFactory<TParam1, TParam2, TProduct>>().Create(param1, param2);
}
