namespace ContentBuilder.Sounds;

/// <summary>Whatever may stand in a described sound.</summary>
internal abstract class SoundElement;
