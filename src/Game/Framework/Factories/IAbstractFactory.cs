namespace Orvat.Framework.ContainerExtension;

/// <summary>Makes the product that belongs to the class of a data record.</summary>
public interface IAbstractFactory<in TParam, out TValue> : IFactory<TParam, TValue>;

/// <summary>Makes the products for one class of data records.</summary>
public interface IPlaceholderAbstractFactory<in TDataContract, out TProductContract> : IFactory<TDataContract, TProductContract>
{
    Type ConcreteType { get; }
}
