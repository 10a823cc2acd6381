/*
 * Declares creation contracts for products that take zero, one or two parameters per call.
 */
namespace Engine.Injection;

public interface IFactory<out TProduct>
{
    TProduct Create();
}

public interface IFactory<in TParam, out TProduct>
{
    TProduct Create(TParam param);
}

public interface IFactory<in TParam1, in TParam2, out TProduct>
{
    TProduct Create(TParam1 param1, TParam2 param2);
}
