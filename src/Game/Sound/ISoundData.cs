namespace Orvat.DeveVudodad.Sound;

/// <summary>A sound that content names.</summary>
public interface ISoundData;
