namespace Orvat.DeveVudodad.Sound;

/// <summary>Names a sound. What it is made of is known to the sound service alone.</summary>
public interface ISoundData;
