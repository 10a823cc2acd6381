namespace Orvat.Framework.Saves;

/// <summary>Marks one part of the save.</summary>
public interface ISavesPart;
