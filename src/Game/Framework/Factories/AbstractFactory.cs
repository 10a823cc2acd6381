namespace Orvat.Framework.ContainerExtension;

/// <summary>Asks the factory bound for the exact class of the data record. A class derived from a known one is unknown.</summary>
public sealed class AbstractFactory<TParam, TValue> : IAbstractFactory<TParam, TValue> where TParam : notnull
{
    [Inject] private List<IPlaceholderAbstractFactory<TParam, TValue>> _factoriesList = [];

    private Dictionary<Type, IPlaceholderAbstractFactory<TParam, TValue>> _factories = [];

    public TValue Create(TParam param) => _factories[param.GetType()].Create(param);

    [Inject]
    private void Init() => _factories = _factoriesList.ToDictionary(factory => factory.ConcreteType);
}

public sealed class PlaceholderAbstractFactory<TParamContract, TParamConcrete, TValue>
    : BoundFactory<TParamContract, TValue>, IPlaceholderAbstractFactory<TParamContract, TValue>
    where TParamConcrete : TParamContract
{
    public Type ConcreteType => typeof(TParamConcrete);
}
