namespace Orvat.Framework.Loader;

public interface IProcessWithLabel : IProcess
{
    string Label { get; }
}
