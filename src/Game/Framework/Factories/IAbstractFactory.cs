namespace Orvat.Framework.ContainerExtension;

/// <summary>Makes the product that belongs to the class of a data record.</summary>
public interface IAbstractFactory<in TParam, out TValue> : IFactory<TParam, TValue>;
