namespace Orvat.Framework.ContainerExtension;

/// <summary>Makes the products for one class of data records.</summary>
public interface IPlaceholderAbstractFactory<in TDataContract, out TProductContract> : IFactory<TDataContract, TProductContract>
{
    Type ConcreteType { get; }
}
