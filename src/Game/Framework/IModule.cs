namespace Orvat.Framework;

/// <summary>Marks every service that a framework container binds.</summary>
public interface IModule;
