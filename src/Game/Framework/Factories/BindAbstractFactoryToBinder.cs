namespace Orvat.Framework.ContainerExtension;

/// <summary>Adds pairs of data record and product to a family.</summary>
public sealed class BindAbstractFactoryToBinder<TDataContract, TProductContract> where TDataContract : notnull
{
    private readonly Container _container;

    public BindAbstractFactoryToBinder(Container container)
    {
        _container = container;
        if (!container.HasBinding<AbstractFactory<TDataContract, TProductContract>>(includeParents: false))
            container.Bind<AbstractFactory<TDataContract, TProductContract>>(
                typeof(AbstractFactory<TDataContract, TProductContract>), typeof(IAbstractFactory<TDataContract, TProductContract>));
    }

    /// <summary>The product's constructor gets the data record. The answer can choose another way of making it.</summary>
    public FactoryBinding To<TDataConcrete, TProductConcrete>()
        where TDataConcrete : TDataContract
        where TProductConcrete : TProductContract =>
        _container.BindFactory<
            IPlaceholderAbstractFactory<TDataContract, TProductContract>,
            PlaceholderAbstractFactory<TDataContract, TDataConcrete, TProductContract>>().To<TProductConcrete>();
}

public static class DiContainerExtensions
{
    /// <summary>Binds a family: <c>container.BindAbstractFactory&lt;IRewardData, IReward&gt;().To&lt;CoinsData, Coins&gt;()</c>.</summary>
    public static BindAbstractFactoryToBinder<TDataContract, TProductContract> BindAbstractFactory<TDataContract, TProductContract>(
        this Container container) where TDataContract : notnull => new(container);
}
