namespace Orvat.Framework.ContainerExtension;

public sealed class PlaceholderAbstractFactory<TParamContract, TParamConcrete, TValue>
    : BoundFactory<TParamContract, TValue>, IPlaceholderAbstractFactory<TParamContract, TValue>
    where TParamConcrete : TParamContract
{
    public Type ConcreteType => typeof(TParamConcrete);
}
