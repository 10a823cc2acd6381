namespace Orvat.Framework.Loader.Impl;

/// <summary>An authored entry that binds one type.</summary>
public interface IBinding : IContextInstaller
{
    Type Type { get; }
}
