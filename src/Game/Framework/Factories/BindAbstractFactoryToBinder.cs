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
