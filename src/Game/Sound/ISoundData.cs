<<<<<<< HEAD
namespace Orvat.Framework.Sound;

/// <summary>Names a sound. What it is made of is known to the sound service alone.</summary>
=======
namespace Orvat.DeveVudodad.Sound;

/// <summary>A sound that content names.</summary>
>>>>>>> main
public interface ISoundData;
