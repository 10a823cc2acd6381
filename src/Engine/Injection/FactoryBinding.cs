namespace Engine.Injection;

/// <summary>Chooses how a factory makes its products; left alone, it makes the class that it names.</summary>
public sealed class FactoryBinding
{
    internal Type? Product { get; private set; }

    internal Type? Maker { get; private set; }

    public FactoryBinding To<TProduct>()
    {
        Product = typeof(TProduct);
        return this;
    }

    /// <summary>Hands the work to another factory of the same form, which may be bound or not.</summary>
    public FactoryBinding ToFactory<TFactory>()
    {
        Maker = typeof(TFactory);
        return this;
    }
}
