namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ValueWrapper<T>(T value) : IValueWrapper<T>
{
    public T GetValue(T previousValue) => value;
}
