namespace Orvat.Framework.Gui;

/// <summary>Creates views on the layers of the interface.</summary>
public interface IGui : IModule;
