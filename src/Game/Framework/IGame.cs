namespace Orvat.Framework;

/// <summary>Marks the service that is the game itself.</summary>
public interface IGame : IModule;
